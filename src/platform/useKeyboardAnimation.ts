export { useReanimatedKeyboardAnimation as useKeyboardAnimation } from 'react-native-keyboard-controller';
