/** A browser moves its page out of the keyboard's way by itself. */
export { ScrollView as KeyboardAwareScrollView } from 'react-native';
