import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono, type Context, type MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** How a test makes one address misbehave. */
export interface Fault {
  method?: string;
  /** Matches every path that contains it. */
  path: string;
  /** How many requests are affected. Without a number all are, until the faults are cleared. */
  times?: number;
  delayMs?: number;
  /** Holds the request, or with `isProcessed` only its response, until the faults are cleared. */
  isHeld?: boolean;
  /** The real route processes the request first: only its response is late, lost or replaced. */
  isProcessed?: boolean;
  /** Closes the connection without a response. The real route runs only with `isProcessed`. */
  isCutOff?: boolean;
  /** Replaces the response, as `body` does. The real route runs only with `isProcessed`. */
  status?: ContentfulStatusCode;
  /** A string is sent as plain text, so that the response can be invalid JSON. */
  body?: unknown;
  /** Names of fields to set to null wherever they occur in the real response. */
  nulls?: string[];
}

export interface LoggedRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: string;
}

const CONTROL_PATH = '/test-control';
const MOST_REQUESTS_KEPT = 1000;

/**
 * Sends text that isn't HTTP and closes the connection. If it closed without any data, browsers
 * would repeat the request by themselves.
 */
function cutOff(c: Context<{ Bindings: HttpBindings }>): Response {
  c.env.outgoing.socket?.end('cut off');
  return RESPONSE_ALREADY_SENT;
}

function replaceResponse(c: Context, { body, status = 200 }: Fault): Response {
  if (typeof body === 'string') return c.text(body, status);
  return c.json(body ?? { name: 'TestFault', detail: 'The test asked for it', status }, status);
}

async function withNulls(c: Context, names: string[]): Promise<Response> {
  if (!c.res.headers.get('Content-Type')?.includes('json')) return c.res;
  const body: unknown = JSON.parse(await c.res.text(), (name, value: unknown) =>
    names.includes(name) ? null : value,
  );
  return c.json(body, c.res.status as ContentfulStatusCode);
}

/** Lets tests make a running backend misbehave and read the requests that it received. */
export class Control {
  private faults: Fault[] = [];
  private held: (() => void)[] = [];
  private requests: LoggedRequest[] = [];

  readonly routes = new Hono()
    .post('/faults', async (c) => {
      this.faults.push(await c.req.json<Fault>());
      return c.body(null, 204);
    })
    .delete('/faults', (c) => {
      this.faults = [];
      this.held.splice(0).forEach((release) => release());
      return c.body(null, 204);
    })
    .get('/requests', (c) => c.json(this.requests))
    .delete('/requests', (c) => {
      this.requests = [];
      return c.body(null, 204);
    });

  readonly middleware: MiddlewareHandler<{ Bindings: HttpBindings }> = async (c, next) => {
    if (c.req.path.startsWith(CONTROL_PATH) || c.req.method === 'OPTIONS') return next();
    const url = new URL(c.req.url);
    const path = url.pathname + url.search;
    await this.remember(c.req.raw, path);
    const fault = this.takeFault(c.req.method, path);
    if (!fault) return next();
    if (fault.isProcessed) await next();
    if (fault.isHeld) await new Promise<void>((resolve) => this.held.push(resolve));
    if (fault.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
    if (fault.isCutOff) c.res = cutOff(c);
    else if (fault.status !== undefined || fault.body !== undefined)
      c.res = replaceResponse(c, fault);
    else if (!fault.isProcessed) await next();
    if (fault.nulls) c.res = await withNulls(c, fault.nulls);
  };

  private async remember(request: Request, path: string) {
    const isText = !request.headers.get('content-type')?.startsWith('multipart/');
    this.requests.push({
      method: request.method,
      path,
      headers: Object.fromEntries(request.headers),
      body: isText ? await request.clone().text() : '',
    });
    if (this.requests.length > MOST_REQUESTS_KEPT) this.requests.shift();
  }

  private takeFault(method: string, path: string): Fault | undefined {
    const fault = this.faults.find(
      (candidate) =>
        (!candidate.method || candidate.method === method) && path.includes(candidate.path),
    );
    if (fault?.times !== undefined && --fault.times <= 0) {
      this.faults = this.faults.filter((other) => other !== fault);
    }
    return fault;
  }
}
