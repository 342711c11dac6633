import { createMMKV } from 'react-native-mmkv';
import type { PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { crashLog } from '@/platform/crashLog';
import { secureStorage } from '@/platform/secureStorage';
import type { RootState } from './rootReducer';
import { leftOutFields, UNSAVED_STATES } from './savedStates';

const VERSION = 1;
const READ_TIMEOUT = 1000;
/** Changes of this time are written together, and each large state in a turn of its own. */
const THROTTLE = 100;

/** Holds one text for each state, so that a change writes that state alone. */
const storage = createMMKV({ id: 'root' });

/** The customer's token and its expiry lie in the secure storage only. */
const CREDENTIALS = 'credentials';

interface SavedState {
  text: string;
  /** Of the user's state, while somebody is signed in. */
  credentials?: string;
}

function toSaved(state: object, name: keyof RootState, { user }: RootState): SavedState {
  const leftOut = leftOutFields[name] ?? [];
  const kept = Object.entries(state).filter(([field]) => !leftOut.includes(field));
  const text = JSON.stringify(Object.fromEntries(kept));
  if (name !== 'user' || !user.access_token) return { text };
  const { access_token, tokenExpires } = user;
  return { text, credentials: JSON.stringify({ access_token, tokenExpires }) };
}

function parse(text: string | null | undefined): object {
  try {
    return JSON.parse(text ?? '{}');
  } catch {
    return {};
  }
}

const readStates = (): Record<string, object> =>
  Object.fromEntries(storage.getAllKeys().map((name) => [name, parse(storage.getString(name))]));

async function inTime<Result>(reading: Promise<Result>): Promise<Result> {
  const tooLate = new Promise<never>((_resolve, reject) => {
    setTimeout(() => reject(new Error('The saved state was not read in time')), READ_TIMEOUT);
  });
  return Promise.race([reading, tooLate]);
}

/** How a store's state is saved and restored. Each store needs its own. */
export function createPersistConfig(): PersistConfig<RootState> {
  /** While it isn't known what the secure storage holds nothing is written: the old record is kept. */
  let writtenCredentials: string | null | undefined;
  let writtenStates: Record<string, SavedState> = {};
  let writing: Promise<unknown> = Promise.resolve();

  async function writeCredentials(credentials: string | null) {
    if (credentials === writtenCredentials) return;
    if (credentials) await secureStorage.write(CREDENTIALS, credentials);
    else await secureStorage.remove(CREDENTIALS);
    writtenCredentials = credentials;
  }

  return {
    key: 'root',
    version: VERSION,
    blacklist: [...UNSAVED_STATES],
    stateReconciler: autoMergeLevel2,
    throttle: THROTTLE,
    serialize: false,
    transforms: [{ in: toSaved, out: (state) => state }],
    timeout: 0,
    async getStoredState() {
      writtenCredentials = await inTime(secureStorage.read(CREDENTIALS).catch(() => null));
      const states = readStates();
      if (states.user) Object.assign(states.user, parse(writtenCredentials));
      return { ...states, _persist: { version: VERSION, rehydrated: true } };
    },
    storage: {
      async setItem(_key, states: Record<string, SavedState>) {
        if (writtenCredentials === undefined) return;
        Object.entries(states)
          .filter(([name, state]) => writtenStates[name] !== state)
          .forEach(([name, { text }]) => storage.set(name, text));
        writtenStates = { ...states };
        const credentials = states.user?.credentials ?? null;
        // One after the other, so that the newest stay.
        writing = writing.catch(() => undefined).then(() => writeCredentials(credentials));
        await writing;
      },
      getItem: async () => undefined,
      removeItem: async () => storage.clearAll(),
    },
    writeFailHandler: (error) => void crashLog.recordError(error, 'saveState'),
  };
}
