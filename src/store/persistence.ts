import { createMMKV } from 'react-native-mmkv';
import { REHYDRATE, type PersistConfig } from 'redux-persist';
import autoMergeLevel2 from 'redux-persist/lib/stateReconciler/autoMergeLevel2';
import { crashLog } from '@/platform/crashLog';
import { secureStorage } from '@/platform/secureStorage';
import { withTimeout } from '@/platform/withTimeout';
import type { AppThunk } from './AppThunk';
import type { RootState } from './rootReducer';
import { omittedFields, UNSAVED_STATES } from './savedStates';

const KEY = 'root';
const VERSION = 1;
/** The app starts without the customer's token when the secure storage takes longer. */
const READ_TIMEOUT = 1000;
/** In ms. redux-persist serialises one changed slice per interval, then writes them all together. */
const THROTTLE = 100;

/** Has one JSON string per slice, so that a change rewrites only its own slice. */
const storage = createMMKV({ id: KEY });

/** The customer's token and its expiry lie in the secure storage only. */
const CREDENTIALS = 'credentials';

const reportUnsaved = (error: Error) => void crashLog.recordError(error, 'saveState');

interface SavedState {
  text: string;
  /** Only in the user slice: null for a guest, undefined while the secure storage is being read. */
  credentials?: string | null;
}

/** Returns whether the slice was saved. On a full phone the next one, if it is smaller, may still fit. */
function saveSlice(name: string, { text }: SavedState): boolean {
  try {
    storage.set(name, text);
    return true;
  } catch (error) {
    if (error instanceof Error) reportUnsaved(error);
    return false;
  }
}

/** The fields of a slice that are saved. */
function keep(state: object, name: string): object {
  const leftOut = omittedFields[name] ?? [];
  return Object.fromEntries(Object.entries(state).filter(([field]) => !leftOut.includes(field)));
}

function toSaved(state: object, name: keyof RootState, { user }: RootState): SavedState {
  const text = JSON.stringify(keep(state, name));
  if (name !== 'user') return { text };
  const { access_token, tokenExpires } = user;
  return { text, credentials: access_token && JSON.stringify({ access_token, tokenExpires }) };
}

/**
 * Saves the parts slice, which redux-persist skips: it can hold thousands of parts, and writing them
 * again after each loaded page would make scrolling stutter. Call this when the app is left.
 */
export function saveParts(state: RootState): void {
  saveSlice('parts', toSaved(state.parts, 'parts', state));
}

function parse(text: string | null | undefined): object {
  try {
    return JSON.parse(text ?? '{}');
  } catch {
    return {};
  }
}

/** Filters the fields again, as an earlier release may have saved more of them. */
const readStates = (): Record<string, object> =>
  Object.fromEntries(
    storage.getAllKeys().map((name) => [name, keep(parse(storage.getString(name)), name)]),
  );

/** Restores a token that was read late, unless the customer has signed in or out meanwhile. */
export const restoreToken =
  (credentials: string | null): AppThunk =>
  (dispatch, getState) => {
    if (getState().user.access_token !== undefined) return;
    const user = { access_token: null, ...parse(credentials) };
    dispatch({ type: REHYDRATE, key: KEY, payload: { user } });
  };

/**
 * The redux-persist configuration; each store needs its own. `onLateToken` receives the content of the
 * secure storage if reading it took so long that the rest was restored first.
 */
export function createPersistConfig(
  onLateToken: (credentials: string | null) => void,
): PersistConfig<RootState> {
  /** What the secure storage holds; undefined until it was read or written. */
  let writtenCredentials: string | null | undefined;
  const writtenStates: Record<string, SavedState> = {};
  let writing: Promise<unknown> = Promise.resolve();

  async function readCredentials() {
    const credentials = await secureStorage.read(CREDENTIALS).catch(() => null);
    // The customer may have signed in or out meanwhile.
    if (writtenCredentials === undefined) writtenCredentials = credentials;
    return credentials;
  }

  async function writeCredentials(credentials: string | null | undefined) {
    if (credentials === undefined || credentials === writtenCredentials) return;
    if (credentials) await secureStorage.write(CREDENTIALS, credentials);
    else await secureStorage.remove(CREDENTIALS);
    writtenCredentials = credentials;
  }

  return {
    key: KEY,
    version: VERSION,
    blacklist: [...UNSAVED_STATES, 'parts'],
    stateReconciler: autoMergeLevel2,
    throttle: THROTTLE,
    serialize: false,
    transforms: [{ in: toSaved, out: (state) => state }],
    timeout: 0,
    async getStoredState() {
      const reading = readCredentials();
      const credentials = await withTimeout(reading, READ_TIMEOUT, undefined);
      const isLate = credentials === undefined;
      if (isLate) void reading.then(onLateToken);
      const states = readStates();
      const token = isLate ? { access_token: undefined } : parse(credentials);
      if (states.user) Object.assign(states.user, token);
      // The stored states include `_persist`, with the version of the release that saved them.
      return { _persist: { version: VERSION, rehydrated: true }, ...states };
    },
    storage: {
      async setItem(_key, states: Record<string, SavedState>) {
        for (const [name, state] of Object.entries(states)) {
          if (writtenStates[name] === state) continue;
          if (saveSlice(name, state)) writtenStates[name] = state;
        }
        const credentials = states.user?.credentials;
        // One write at a time, so that the newest credentials are written last.
        writing = writing.catch(() => undefined).then(() => writeCredentials(credentials));
        await writing;
      },
      getItem: async () => undefined,
      removeItem: async () => storage.clearAll(),
    },
    writeFailHandler: reportUnsaved,
  };
}
