/*
 * Shows the wishlist named in the route to a signed-in customer, and a prompt that leads to the
 * sign-in screen to anyone else. The list itself is left to `WishlistView`, which gets all the
 * props and is mounted afresh for each list id.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import { useIsSignedIn } from '@/features/account/useIsSignedIn';
import type { ScreenProps } from '@/navigation/routes';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';
import { WishlistView } from './single/WishlistView';

/** One wishlist: the customer's own, or one that somebody has shared. */
export function WishlistSinglePage(props: ScreenProps<'WishlistSingle'>) {
  const isSignedIn = useIsSignedIn();
  // Only the prompt uses the width, but a hook has to be called before the early return, so that
  // each render calls the same hooks.
  const { width } = useWindowDimensions();
  // A link may bring another list to the same screen.
  if (isSignedIn) return <WishlistView key={props.route.params.id} {...props} />;
  return (
    <View style={styles.prompt}>
      <PageTitle startText="Wishlist" />
      <Text style={styles.text}>You should be signed in to see this wishlist</Text>
      <ButtonSolid
        title="SIGN IN"
        onPress={() => navigate('Authorization')}
        style={{ width: width / 2 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: { gap: 15, padding: 15, paddingTop: 20 },
  text: { fontSize: 14, color: colors.PRIMARY },
});
