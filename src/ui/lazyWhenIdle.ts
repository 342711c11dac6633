import type { ComponentType } from 'react';
import { lazyComponent } from './lazyComponent';

const IDLE_TIMEOUT_MS = 2000;

const waitForIdle = () =>
  new Promise((resolve) => requestIdleCallback(resolve, { timeout: IDLE_TIMEOUT_MS }));

/** Like `lazyComponent`, but imports the component only once the app is idle, or after 2 s. */
export const lazyWhenIdle = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazyComponent(async () => {
    await waitForIdle();
    return load();
  });
