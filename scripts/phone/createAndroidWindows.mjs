import { isOpenModal, listNodes } from './createViews.mjs';

/** The windows of Android: each modal covers everything else, and screens of the system pause the app. */
export function createAndroidWindows({ setAppState }) {
  let top;
  return {
    /** Takes each new tree. */
    update: (roots) => void (top = listNodes(roots).findLast(isOpenModal)),
    /** The modal in front, undefined if there is none. */
    getTop: () => top,

    /** Opens a screen of the system, such as the photo picker. Returns a function that closes it. */
    openScreen() {
      setAppState('background');
      // The app gets the result before it is active again.
      return () => setTimeout(setAppState, 0, 'active');
    },
    /** Whether something of the app lies above the system's screen. */
    isScreenCovered: () => false,
    openQuestion() {
      setAppState('background');
      return () => setAppState('active');
    },
  };
}
