import { AppState } from 'react-native';

/** If a push notification is tapped while the app is in use, Android pauses the app for less than this. */
const PAUSE_MS = 1000;

/** A slow phone may report the tapped notification this long after it has brought the app to the front. */
const REPORT_DELAY_MS = 3000;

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

/** Call this when a tapped push notification is reported: whether the app was in use before the tap. */
export const isInUse = (): boolean =>
  AppState.currentState === 'active' && Date.now() - returnedAt > REPORT_DELAY_MS;
