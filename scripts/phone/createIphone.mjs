const PERSON = { id: 'apple-1', email: 'asha@icloud.example', name: 'Asha' };

/** Mocks the native modules that exist only on an iPhone, or behave otherwise there. */
export function createIphone({ prompt, network }) {
  let requests = 0;

  const modules = {
    /** Android's takes the id of the request from JavaScript. */
    Networking: {
      sendRequest({ method, url, headers, data }, onStart) {
        const id = (requests += 1);
        onStart(id);
        setImmediate(() => network.Networking.sendRequest(method, url, id, headers, data));
      },
    },
  };

  const expoModules = {
    ExpoDevice: { brand: 'Apple', osName: 'iOS', osVersion: '18.5', isDevice: true },
    ExpoAppleAuthentication: {
      async requestAsync() {
        await prompt();
        const { id, email } = PERSON;
        return { user: id, email, identityToken: JSON.stringify(PERSON), authorizationCode: '1' };
      },
    },
  };
  return { modules, expoModules };
}
