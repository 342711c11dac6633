/** Gestures in a browser need no root view. The first screen loads faster without the gesture package. */
export { View as GestureRoot } from 'react-native';
