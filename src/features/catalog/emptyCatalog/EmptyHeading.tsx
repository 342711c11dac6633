import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** The heading above one of the other ways to find the part. */
export const EmptyHeading = ({ children }: { children: string }) => (
  <Text role="heading" style={styles.heading}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  heading: {
    marginTop: 5,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
