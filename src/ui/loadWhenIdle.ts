import type { ComponentType } from 'react';
import { loadLater } from './loadLater';

const PATIENCE_MS = 2000;

const untilIdle = () =>
  new Promise((resolve) => requestIdleCallback(resolve, { timeout: PATIENCE_MS }));

/** A part that stands beside the screens: what the customer waits for is drawn before it. */
export const loadWhenIdle = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  loadLater(async () => {
    await untilIdle();
    return load();
  });
