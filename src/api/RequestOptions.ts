import type { ApiName, ApiVersion } from './serviceNames';

/** What the caller says beside the request itself. */
export interface RequestOptions {
  api: ApiName;
  version?: ApiVersion;
  /** Set after the common headers, in place of those of the same name. */
  headers?: Record<string, string>;
  /** In milliseconds; a minute when it is absent or 0. */
  timeout?: number;
  /** The body is a form with files. */
  bodyFormData?: boolean;
  /** It changes nothing, though it isn't a GET: it ends as soon as nobody wants its answer any more. */
  onlyReads?: boolean;
}

export const DEFAULT_TIMEOUT = 60_000;
