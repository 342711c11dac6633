import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { resetTo } from '@/api/navigationService';
import { cleverTap } from '@/platform/cleverTap';
import { completeOnboarding } from '@/store/accountActions';
import { useAppDispatch } from '@/store/hooks';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { DeliveryPicture } from './DeliveryPicture';
import { Slide } from './Slide';

/** The last slide. It completes the onboarding when it opens: the next start leads to the home page. */
export function Slide2() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(completeOnboarding());
    return () => cleverTap.resumeInAppNotifications();
  }, [dispatch]);

  return (
    <Slide
      backgroundColor={colors.PRIMARY}
      picture={<DeliveryPicture />}
      headlineColor="#fff"
      description="Find spare parts you need, get them with fast delivery and assured 10 days return"
      descriptionColor="rgba(255, 255, 255, 0.78)"
      buttons={
        <ButtonSolid title="CONTINUE" style={styles.button} onPress={() => resetTo('Home')} />
      }
    />
  );
}

const styles = StyleSheet.create({ button: { minWidth: 110, marginLeft: 'auto' } });
