import type { OfferChange } from './catalogue/offers';
import type { Fault, LoggedRequest } from './control';
import type { Message } from './customers/Outbox';

/** Lets browser tests and unit tests control a running local backend. */
export class BackendControl {
  constructor(readonly url: string) {}

  /** Makes an address fail, answer slowly or answer nonsense. */
  async misbehave(fault: Fault): Promise<void> {
    await this.send('POST', '/faults', fault);
  }

  /** Removes all faults, and sends the responses that were held back. */
  async behave(): Promise<void> {
    await this.send('DELETE', '/faults');
  }

  /** The logged requests whose path contains the given text. */
  async requests(path = ''): Promise<LoggedRequest[]> {
    const logged = (await (await this.send('GET', '/requests')).json()) as LoggedRequest[];
    return logged.filter((request) => request.path.includes(path));
  }

  async forgetRequests(): Promise<void> {
    await this.send('DELETE', '/requests');
  }

  /** Sets remote configuration values before the app asks for them; null removes a value. */
  async setRemoteConfig(values: Record<string, unknown>): Promise<void> {
    await this.send('PATCH', '/remote-config', values);
  }

  /** Changes an offer as its seller could, even while it is in a cart. */
  async changeOffer(id: number, change: OfferChange): Promise<void> {
    await this.send('PATCH', `/offers/${id}`, change);
  }

  /** Marks an order as delivered. `order` is its id, or its number with ":" in place of "/". */
  async deliver(order: string): Promise<void> {
    await this.send('PUT', `/orders/${order}/delivery`);
  }

  /** The SMS and e-mails sent to a phone number or an address, the newest last. */
  async messages(to: string): Promise<Message[]> {
    const sent = (await (await this.send('GET', '/messages')).json()) as Message[];
    return sent.filter((message) => message.to === to);
  }

  /** Makes sent codes and links older, and sign-ins less recent. */
  async passTime(seconds: number): Promise<void> {
    await this.send('POST', '/clock', { seconds });
  }

  /** Sets the lifetime of ID tokens that are issued from now on. The default is an hour. */
  async setIdTokenLifetime(seconds: number): Promise<void> {
    await this.send('PUT', '/id-token-lifetime', { seconds });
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
