import { useEffect, useEffectEvent, useState } from 'react';
import { isRecord } from './isRecord';
import { remoteConfig } from './remoteConfig';

/**
 * What `read` finds in the remote configuration: first as it is known already, then as it is after
 * newer values were asked for, which happens again with each change of `occasion`.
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

/** A record of the remote configuration as it is known now; null where none is set that can be read. */
export const readRemoteRecord = (key: string) => parseRecord(remoteConfig.getString(key));

/**
 * A record of the remote configuration; null where none is set that can be read. Its text is what is
 * kept: when that comes again unchanged, nothing is drawn anew.
 */
export const useRemoteRecord = (key: string) =>
  parseRecord(useRemoteConfig(() => remoteConfig.getString(key)));
