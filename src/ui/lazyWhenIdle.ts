import type { ComponentType } from 'react';
import { lazyComponent } from './lazyComponent';

const PATIENCE_MS = 2000;

const waitForIdle = () =>
  new Promise((resolve) => requestIdleCallback(resolve, { timeout: PATIENCE_MS }));

/** A part that stands beside the screens: what the customer waits for is drawn before it. */
export const lazyWhenIdle = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazyComponent(async () => {
    await waitForIdle();
    return load();
  });
