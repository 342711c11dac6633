import { StyleSheet } from 'react-native';
import { WEBSITE_HOST } from '@/config/constants';
import { links } from '@/platform/links';
import { Text } from '@/ui/Text';

/** Opens the return policy on the shop's website. */
export const openReturnPolicy = () =>
  void links.open(`${WEBSITE_HOST}/pages/static/return-policy/`).catch(() => undefined);

/** A link within a sentence. */
export const ReturnPolicyLink = () => (
  <Text role="link" onPress={openReturnPolicy} style={styles.link}>
    Return Policy
  </Text>
);

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
