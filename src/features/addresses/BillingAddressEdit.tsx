import { useEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { FormScrollView } from '@/ui/FormScrollView';
import { BillingFormView } from './BillingFormView';
import { leaveScreen } from './form/leaveScreen';

/** Adds an address that bills are made out to, or changes one. */
export function BillingAddressEdit({ route, navigation }: ScreenProps<'BillingAddressEdit'>) {
  const billing = route.params?.billing;
  const profile = useAppSelector(selectUserProfile);
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);

  const isEditing = billing !== undefined;
  useEffect(() => {
    const startText = isEditing ? 'Edit' : 'Add new';
    navigation.setParams({ startText, endText: 'Billing Address' });
  }, [navigation, isEditing]);

  return (
    <FormScrollView ref={page} contentContainerStyle={styles.content}>
      <BillingFormView
        billing={billing}
        registeredGst={profile?.registeredGst}
        scrollViewRef={page}
        processSuccess={() => leaveScreen(navigation)}
      />
    </FormScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20 } });
