import { StyleSheet } from 'react-native';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { DRAWER_WIDTH } from '@/ui/navigationSizes';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { openProfile } from './AccountEntries';

/** Who is signed in. */
export function CustomerRow() {
  const { first_name, last_name, email } = useAppSelector(selectUserState);
  const authUser = useAuthUser();
  const name = first_name ? `${first_name} ${last_name ?? ''}` : email || authUser?.email;
  return (
    <PressableView style={styles.row} onPress={openProfile}>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Icons name="angle-right" fill="#fff" />
    </PressableView>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 64,
    paddingVertical: 10,
    paddingLeft: 20,
    paddingRight: 15,
    backgroundColor: colors.PRIMARY,
  },
  name: { maxWidth: DRAWER_WIDTH - 80, fontSize: 16, fontFamily: fonts.medium, color: '#fff' },
});
