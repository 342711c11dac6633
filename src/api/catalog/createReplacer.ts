import type { BaseQueryApi } from '@reduxjs/toolkit/query';

/**
 * For a kind of request of which the catalogue wants only the newest: each one that begins ends the
 * one before. It gets a signal of its own for that. The cache's also ends requests whose answer is
 * still wanted: nobody subscribes to them, since the parts state takes what they bring.
 */
export function createReplacer() {
  let endOlder = () => {};
  return ({ abort }: Pick<BaseQueryApi, 'abort'>): AbortSignal => {
    endOlder();
    const controller = new AbortController();
    endOlder = () => {
      controller.abort();
      // Otherwise a later request for the same would join it.
      abort();
    };
    return controller.signal;
  };
}
