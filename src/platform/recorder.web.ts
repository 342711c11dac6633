type Service =
  | 'analytics'
  | 'cleverTap'
  | 'crashLog'
  | 'downloads'
  | 'errorMonitor'
  | 'facebook'
  | 'links'
  | 'performance'
  | 'position'
  | 'storeReview'
  | 'systemAlert'
  | 'tagManager';

interface RecordedCall {
  service: Service;
  operation: string;
  arguments: unknown[];
}

let calls: RecordedCall[] = [];

/** Records the calls to the stand-ins of outside services, so that tests can check them. */
export const recorder = {
  record(service: Service, operation: string, ...args: unknown[]): void {
    calls.push({ service, operation, arguments: args });
  },

  /** The arguments of each call of one operation, in the order of the calls. */
  calls(service: Service, operation: string): unknown[][] {
    return calls
      .filter((call) => call.service === service && call.operation === operation)
      .map((call) => call.arguments);
  },

  /** Whether any service has received a text, such as a secret. */
  hasReceived: (text: string): boolean =>
    JSON.stringify(calls, (_key, value) =>
      value instanceof Error ? value.message : value,
    ).includes(text),

  clear(): void {
    calls = [];
  },
};
