import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { openSupportLink } from './openSupportLink';
import type { SupportFormLink } from './SupportFormConfig';
import { MY_TICKETS } from './toHelpDeskAddress';

interface Props {
  links: SupportFormLink[];
  isCustomer: boolean;
}

/** The links to pages of the help desk. Guests don't see the link to their tickets: they have none. */
export function HelpDeskLinks({ links, isCustomer }: Props) {
  const dispatch = useAppDispatch();
  const isOnContacts = useRoute().name === 'Contacts';
  /** The id of the pressed link, until its page opens. */
  const [openingId, setOpeningId] = useState<string>();
  const visible = isCustomer ? links : links.filter(({ id }) => id !== MY_TICKETS);
  if (visible.length === 0) return null;

  const open = async ({ id, url }: SupportFormLink) => {
    setOpeningId(id);
    await dispatch(openSupportLink({ url, links, isOnContacts }));
    setOpeningId(undefined);
  };
  return (
    <View style={styles.row}>
      {visible.map((link) => (
        <PressableView
          key={link.id}
          role="link"
          hitSlop={8}
          disabled={openingId !== undefined}
          onPress={() => void open(link)}
          style={styles.link}
        >
          {openingId === link.id && <ActivityIndicator size="small" color={colors.PRIMARY} />}
          <Text style={styles.label}>{link.label}</Text>
        </PressableView>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 20,
    rowGap: 10,
    marginBottom: 15,
  },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
});
