/*
 * Shows the billing form for the address in the route's params, or an empty form when there is
 * none. The form mounts only once the company profile is there, because `registeredGst` decides
 * whether it has a GST field. Until then a spinner or a notice with a retry takes its place. A
 * successful save goes back to the previous screen.
 */
import { useEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScreenProps } from '@/navigation/routes';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { FormScrollView } from '@/ui/FormScrollView';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { BillingFormView } from './BillingFormView';
import { useCompanyProfile } from './company/useCompanyProfile';

/** The screen to add or edit a billing address. */
export function BillingAddressEdit({ route, navigation }: ScreenProps<'BillingAddressEdit'>) {
  const billing = route.params?.billing;
  const { profile, hasFailed, isLoading, load } = useCompanyProfile();
  // The form gets this ref too: on submit it scrolls the page to the first field with an error.
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);

  const isEditing = billing !== undefined;
  // `setParams` merges its values into the route's params, so `billing` stays there.
  useEffect(() => {
    const startText = isEditing ? 'Edit' : 'Add new';
    navigation.setParams({ startText, endText: 'Billing Address' });
  }, [navigation, isEditing]);

  // While a retry runs, `isLoading` hides the notice of the failed load behind the spinner.
  return (
    <FormScrollView ref={page} contentContainerStyle={styles.content}>
      {profile && (
        <BillingFormView
          billing={billing}
          registeredGst={profile.registeredGst}
          scrollViewRef={page}
          processSuccess={navigation.goBack}
        />
      )}
      {!profile &&
        (hasFailed && !isLoading ? <UnavailableNotice onRetry={load} /> : <LoadingSpinner />)}
    </FormScrollView>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 20 } });
