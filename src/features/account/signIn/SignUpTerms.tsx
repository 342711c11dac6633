/*
 * Renders the consent sentence with two inline links, which open static pages of the website
 * through the app's own URL navigation.
 */
import { StyleSheet } from 'react-native';
import { navigateByUrl } from '@/api/navigateByUrl';
import { WEBSITE_HOST } from '@/config/constants';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

function PageLink({ title, page }: { title: string; page: string }) {
  const dispatch = useAppDispatch();
  // The page "privacy-policy" gives the host followed by /pages/static/privacy-policy/.
  const open = () => dispatch(navigateByUrl({ url: `${WEBSITE_HOST}/pages/static/${page}/` }));
  return (
    <Text role="link" onPress={open} style={styles.link}>
      {title}
    </Text>
  );
}

/** What a customer agrees to with a new account. */
export function SignUpTerms() {
  // The links are nested texts, so they wrap with the sentence. The explicit space is needed
  // because JSX drops the line break after "and".
  return (
    <Text style={styles.text}>
      By signing up you accept the <PageLink title="Terms of Service" page="terms-of-use" /> and{' '}
      <PageLink title="Privacy Policy" page="privacy-policy" />
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 22, color: colors.BLOCK_TEXT, textAlign: 'center' },
  link: { color: colors.PRIMARY, textDecorationLine: 'underline' },
});
