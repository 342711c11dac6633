import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** An error that a route throws to refuse a request: the client receives its status and `body`. */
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
