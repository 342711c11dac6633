import type { ApiName, ApiVersion } from './serviceNames';

export interface RequestOptions {
  api: ApiName;
  version?: ApiVersion;
  /** Added to the common headers. They replace common headers of the same name. */
  headers?: Record<string, string>;
  /** In milliseconds; a minute when it is absent or 0. */
  timeout?: number;
  /** The body is a form with files. */
  bodyFormData?: boolean;
  /** The request only reads although it isn't a GET, so its fetch may be aborted. */
  onlyReads?: boolean;
}

export const DEFAULT_TIMEOUT = 60_000;
