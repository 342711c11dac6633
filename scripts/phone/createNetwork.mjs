/** The local backend's address in an emulator, which the phone's bundle uses. */
const EMULATOR_URL = /^http:\/\/(10\.0\.2\.2|localhost):4100/;

/** A form's files come as URIs, which the phone replaces by their content. */
function toBody({ string, formData }) {
  if (!formData) return string;
  const form = new FormData();
  for (const { fieldName, string: text, name, type } of formData) {
    form.append(fieldName, text ?? new File(['photo'], name, { type }));
  }
  return form;
}

/** Mocks the native network modules: sends the app's requests to the backend. */
export function createNetwork({ expo }, backendUrl, emit) {
  async function send(url, request) {
    if (!network.isConnected) throw new Error('Unable to resolve host');
    // An iPhone's test of whether the internet answers.
    if (url.endsWith('/generate_204')) return new Response(null, { status: 204 });
    return fetch(new URL(url.replace(EMULATOR_URL, ''), backendUrl), request);
  }

  class NativeResponse extends expo.SharedObject {
    get status() {
      return this.webResponse.status;
    }
    get url() {
      return this.webResponse.url;
    }
    get _rawHeaders() {
      return [...this.webResponse.headers];
    }
    text() {
      return this.webResponse.text();
    }
    /** Called for cloned responses. Returns the whole body as one chunk. */
    async startStreaming() {
      return new Uint8Array(await this.webResponse.arrayBuffer());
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
      this.response.webResponse = await send(url, { ...request, body: body ?? undefined, signal });
    }
    cancel() {
      this.controller.abort();
    }
  }

  const network = {
    isConnected: true,
    send,
    /** Used by `fetch`. */
    ExpoFetchModule: { NativeRequest, NativeResponse },
    /** Used by `XMLHttpRequest`. */
    Networking: {
      async sendRequest(method, url, id, headers, data) {
        try {
          const response = await send(url, { method, headers, body: toBody(data) });
          const names = Object.fromEntries(response.headers);
          emit('didReceiveNetworkResponse', [id, response.status, names, url]);
          emit('didReceiveNetworkData', [id, await response.text()]);
          emit('didCompleteNetworkResponse', [id, null, false]);
        } catch (error) {
          emit('didCompleteNetworkResponse', [id, String(error), false]);
        }
      },
    },
  };
  return network;
}
