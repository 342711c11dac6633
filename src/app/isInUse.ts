import { AppState } from 'react-native';

/** Android pauses the app for less when a message is tapped while it is in use. */
const PAUSE_MS = 1000;

/** On a slow phone the message that has brought the app to the front is told of this much later. */
const NEWS_MS = 3000;

let leftAt: number | null = null;
let returnedAt = 0;

AppState.addEventListener('change', (state) => {
  const now = Date.now();
  if (state !== 'active') {
    leftAt ??= now;
    return;
  }
  returnedAt = leftAt !== null && now - leftAt > PAUSE_MS ? now : 0;
  leftAt = null;
});

/** Whether the customer was using the app before the message came that she has just opened. */
export const isInUse = (): boolean =>
  AppState.currentState === 'active' && Date.now() - returnedAt > NEWS_MS;
