import type { Fault, SeenRequest } from './control';

/** A test's hand on a running backend, from the browser tests and the unit tests alike. */
export class BackendControl {
  constructor(readonly url: string) {}

  /** Makes an address fail, answer slowly or answer nonsense. */
  async misbehave(fault: Fault): Promise<void> {
    await this.send('POST', '/faults', fault);
  }

  async behave(): Promise<void> {
    await this.send('DELETE', '/faults');
  }

  /** What the app has asked since the start, of the paths that contain the given text. */
  async requests(path = ''): Promise<SeenRequest[]> {
    const seen = (await (await this.send('GET', '/requests')).json()) as SeenRequest[];
    return seen.filter((request) => request.path.includes(path));
  }

  async forgetRequests(): Promise<void> {
    await this.send('DELETE', '/requests');
  }

  private async send(method: string, path: string, body?: unknown): Promise<Response> {
    const response = await fetch(`${this.url}/test-control${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    if (!response.ok) throw new Error(`${method} ${path} answered ${response.status}`);
    return response;
  }
}
