/** Where an Android emulator finds the machine that it runs on. */
const MACHINE = 'http://10.0.2.2:4100';

/** Takes the place of the native network: sends the app's requests to the backend. */
export function createNetwork({ expo }, backendUrl, emit) {
  const send = (url, request) => fetch(url.replace(MACHINE, backendUrl), request);

  class NativeResponse extends expo.SharedObject {
    get status() {
      return this.answer.status;
    }
    get url() {
      return this.answer.url;
    }
    get _rawHeaders() {
      return [...this.answer.headers];
    }
    text() {
      return this.answer.text();
    }
    /** A copied answer is read in pieces: here it comes in one. */
    async startStreaming() {
      return new Uint8Array(await this.answer.arrayBuffer());
    }
  }

  class NativeRequest extends expo.SharedObject {
    controller = new AbortController();
    constructor(response) {
      super();
      this.response = response;
    }
    async start(url, request, body) {
      const { signal } = this.controller;
      this.response.answer = await send(url, { ...request, body: body ?? undefined, signal });
    }
    cancel() {
      this.controller.abort();
    }
  }

  return {
    /** Beneath `fetch`. */
    ExpoFetchModule: { NativeRequest, NativeResponse },
    /** Beneath `XMLHttpRequest`. */
    Networking: {
      async sendRequest(method, url, id, headers, data) {
        try {
          const answer = await send(url, { method, headers, body: data.string });
          const names = Object.fromEntries(answer.headers);
          emit('didReceiveNetworkResponse', [id, answer.status, names, url]);
          emit('didReceiveNetworkData', [id, await answer.text()]);
          emit('didCompleteNetworkResponse', [id, null, false]);
        } catch (error) {
          emit('didCompleteNetworkResponse', [id, String(error), false]);
        }
      },
    },
  };
}
