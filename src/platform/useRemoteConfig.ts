import { useEffect, useEffectEvent, useState } from 'react';
import { isRecord } from './isRecord';
import { remoteConfig } from './remoteConfig';

/**
 * Returns what `read` finds in the remote configuration: first in the stored values, then in newly fetched
 * ones. Then `read` gets its previous result. Each change of `occasion` fetches again.
 */
export function useRemoteConfig<Value>(read: (known?: Value) => Value, occasion?: unknown): Value {
  const [value, setValue] = useState(() => read());
  const readAgain = useEffectEvent(() => setValue(read));
  useEffect(() => {
    remoteConfig.fetchAndActivate().then(
      () => readAgain(),
      () => undefined,
    );
  }, [occasion]);
  return value;
}

/** Whether a flag of the remote configuration is on. */
export const useRemoteFlag = (key: string): boolean =>
  useRemoteConfig(() => remoteConfig.getBoolean(key));

function parseRecord(text: string): Record<string, unknown> | null {
  try {
    const value: unknown = JSON.parse(text);
    return isRecord(value) ? value : null;
  } catch {
    return null;
  }
}

/** Reads an object from the remote configuration, without a fetch; null if it is missing or unreadable. */
export const readRemoteRecord = (key: string) => parseRecord(remoteConfig.getString(key));

/**
 * An object from the remote configuration; null if it is missing or unreadable. The hook's state is the JSON
 * string, so a fetch that brings the same string doesn't re-render the component.
 */
export const useRemoteRecord = (key: string) =>
  parseRecord(useRemoteConfig(() => remoteConfig.getString(key)));
