import { useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { navigate } from '@/api/navigationService';
import { useKeyboardAnimation } from '@/platform/useKeyboardAnimation';
import { selectSupportButtonVisible } from '@/store/coreSlice';
import { useAppSelector } from '@/store/hooks';
import { selectSmartSearchState } from '@/store/selectors';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { SupportPhoneModal, type SupportPhoneModalHandle } from './contacts/SupportPhoneModal';
import { CONTACTS_TITLE } from './contactsTitle';

/** The least distance between the keyboard and the middle of the tab. */
const ROOM_ABOVE_KEYBOARD = 55;

/** The tab at the right edge of nearly every screen, which leads to the contacts page. */
export function SupportButton() {
  const isWanted = useAppSelector(selectSupportButtonVisible);
  const isSearching = useAppSelector(selectSmartSearchState).visible;
  // Nothing opens this sheet yet.
  const phoneSheet = useRef<SupportPhoneModalHandle>(null);
  const middle = useWindowDimensions().height / 2;
  const keyboard = useKeyboardAnimation();
  const place = useAnimatedStyle(() => ({
    bottom: Math.max(middle, ROOM_ABOVE_KEYBOARD - keyboard.height.get()),
  }));
  return (
    <>
      {isWanted && !isSearching && (
        <Animated.View style={[styles.tab, place]}>
          <PressableView
            hitSlop={8}
            onPress={() => navigate('Contacts', CONTACTS_TITLE)}
            style={styles.button}
          >
            <Text style={styles.word}>Support</Text>
          </PressableView>
        </Animated.View>
      )}
      <SupportPhoneModal ref={phoneSheet} />
    </>
  );
}

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    right: 0,
    // Rotate the tab around its corner at the screen's edge. Then move it by half its length, so that
    // `bottom` is the position of its middle.
    transformOrigin: 'bottom right',
    transform: [{ rotate: '-90deg' }, { translateX: '50%' }],
  },
  button: {
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    backgroundColor: '#f00',
  },
  word: { fontSize: 15, fontFamily: fonts.bold, color: '#fff' },
});
