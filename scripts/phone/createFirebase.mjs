const APP = { appName: '[DEFAULT]' };
const FILE_SIZE = 1_000_000;

const toNativeUser = ({ metadata, ...user }) => ({
  ...user,
  providerId: 'firebase',
  emailVerified: false,
  isAnonymous: false,
  photoURL: null,
  multiFactor: { enrolledFactors: [] },
  metadata: {
    creationTime: Date.parse(metadata.creationTime),
    lastSignInTime: Date.parse(metadata.lastSignInTime),
  },
});

function toCredential(providerId, token, secret) {
  if (providerId === 'password') return { providerId, email: token, password: secret };
  if (providerId === 'phone') return { providerId, verificationId: token, code: secret };
  return { providerId, token };
}

/**
 * Mocks Firebase's native modules with the local backend. Events and results come in the order and form of the
 * packages' native sources, such as `NativeRNFBTurboAuth.java`.
 */
export function createFirebase({ send, emit }) {
  let session = null;
  let config = {};

  async function post(operation, body) {
    const headers = { 'Content-Type': 'application/json' };
    const request = { method: 'POST', headers, body: JSON.stringify(body) };
    const response = await send(`/identity/${operation}`, request);
    const reply = await response.json();
    if (!response.ok) throw new Error(reply.detail);
    return reply;
  }

  /** The event has no user when nobody is signed in. */
  const report = (event) =>
    emit(`rnfb_${event}`, { ...APP, ...(session && { user: toNativeUser(session.user) }) });

  function setSession(next) {
    const isSamePerson = next?.user.uid === session?.user.uid;
    session = next;
    report('auth_id_token_changed');
    if (!isSamePerson) report('auth_state_changed');
  }

  async function startSession(operation, body) {
    setSession(await post(operation, body));
    const { user, additionalUserInfo } = session;
    return { user: toNativeUser(user), additionalUserInfo };
  }
  const signIn = (credential) => startSession('sign-in', { credential });

  const returnConfig = async () => ({ result: true, constants: { values: config } });

  return {
    NativeRNFBTurboAuth: {
      addAuthStateListener: () => setTimeout(report, 0, 'auth_state_changed'),
      addIdTokenListener: () => setTimeout(report, 0, 'auth_id_token_changed'),
      signInWithEmailAndPassword: (_app, ...proof) => signIn(toCredential('password', ...proof)),
      signInWithCredential: (_app, ...proof) => signIn(toCredential(...proof)),
      signInWithCustomToken: (_app, token) => signIn({ providerId: 'custom', token }),
      linkWithCredential: (_app, ...proof) =>
        startSession('link', {
          refreshToken: session.refreshToken,
          credential: toCredential(...proof),
        }),
      async verifyPhoneNumber(_app, phoneNumber, requestKey) {
        const state = await post('send-phone-code', { phoneNumber });
        const event = { ...APP, requestKey, type: 'onCodeSent', state };
        emit('rnfb_phone_auth_state_changed', event);
      },
      async getIdTokenResult(_app, isForced) {
        const { refreshToken } = session;
        if (isForced) setSession(await post('refresh', { refreshToken }));
        return session.idToken;
      },
      signOut: async () => setSession(null),
    },

    NativeRNFBTurboConfig: {
      setConfigSettings: returnConfig,
      async fetchAndActivate() {
        const values = Object.entries(await (await send('/remote-config')).json());
        config = Object.fromEntries(
          values.map(([key, value]) => [key, { value, source: 'remote' }]),
        );
        return returnConfig();
      },
    },

    NativeRNFBTurboStorage: {
      async putFile(_app, url, path, { contentType: type }, taskId) {
        const form = new FormData();
        form.append('file', new File(['photo'], path, { type }));
        const headers = { Authorization: `Bearer ${session.idToken.token}` };
        const place = url.replace('gs://', '/storage/');
        const response = await send(place, { method: 'PUT', headers, body: form });
        const { name, path: fullPath, createdAt } = await response.json();
        const body = {
          state: 'success',
          bytesTransferred: FILE_SIZE,
          totalBytes: FILE_SIZE,
          metadata: { name, fullPath, timeCreated: new Date(createdAt).toISOString() },
        };
        emit('rnfb_storage_event', { ...APP, taskId, eventName: 'state_changed', body });
        return body;
      },
    },
  };
}
