/** A browser's gestures need no view around them, and the first screen not the code for them. */
export { View as GestureRoot } from 'react-native';
