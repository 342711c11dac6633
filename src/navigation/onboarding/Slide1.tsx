import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { resetTo } from '@/api/navigationService';
import { signOutGoogle } from '@/features/account/googleSession';
import { safeSignOut } from '@/features/account/safeSignOut';
import { cleverTap } from '@/platform/cleverTap';
import { facebook } from '@/platform/facebook';
import { clearUserInfo, completeOnboarding } from '@/store/accountActions';
import { clearCart } from '@/store/cartActions';
import { useAppDispatch } from '@/store/hooks';
import type { AppDispatch } from '@/store/store';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { CarPicture } from './CarPicture';
import type { OnboardingSlides } from './OnboardingStack';
import { Slide } from './Slide';

/** Clears the session and the cart that an earlier installation may have left on the phone. */
function forgetEverything(dispatch: AppDispatch) {
  dispatch(clearUserInfo());
  dispatch(clearCart());
  facebook.logOut();
  safeSignOut().catch(() => undefined);
  signOutGoogle().catch(() => undefined);
}

export function Slide1({ navigation }: NativeStackScreenProps<OnboardingSlides, 'Slide1'>) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) forgetEverything(dispatch);
  }, [isFocused, dispatch]);

  const skip = () => {
    dispatch(completeOnboarding());
    resetTo('Home');
    setTimeout(cleverTap.resumeInAppNotifications);
  };

  return (
    <Slide
      backgroundColor={colors.MAIN_ACTION}
      picture={<CarPicture />}
      headlineColor={colors.PRIMARY}
      description="With our extensive catalogue and advanced search functionality you will find the best offers for spare parts from the best manufacturers"
      descriptionColor={colors.DRAWER_LINK_COLOR}
      buttons={
        <>
          <ButtonSolid title="SKIP" style={styles.skip} onPress={skip} />
          <ButtonSolid
            title="NEXT"
            backgroundColor={colors.PRIMARY}
            style={styles.next}
            onPress={() => navigation.navigate('Slide2')}
          />
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  // The button has the slide's colour, so only its text is visible: align the text with the margin.
  skip: { marginLeft: -10 },
  next: { minWidth: 110 },
});
