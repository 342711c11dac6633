import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** A request that the marketplace refuses, with the error body that its clients read. */
export class HttpError extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    override readonly name: string,
    readonly detail: string,
  ) {
    super(`${status} ${name}: ${detail}`);
  }

  get body() {
    return { name: this.name, detail: this.detail, status: this.status };
  }
}
