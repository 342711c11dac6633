import { useEffect, useEffectEvent, useState } from 'react';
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
