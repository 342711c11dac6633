import { StyleSheet } from 'react-native';
import { AddressFields } from '@/features/addresses/AddressFields';
import { CompanyNameField } from '@/features/addresses/CompanyNameField';
import { GstField } from '@/features/addresses/GstField';
import { NoGstSwitch } from '@/features/addresses/NoGstSwitch';
import { PhoneField } from '@/features/addresses/PhoneField';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { PageTitle } from '@/ui/PageTitle';
import { AddressList } from './AddressList';
import { ScrollTarget } from './ScrollTarget';
import type { useBillingAddress } from './useBillingAddress';
import type { ScrollRef } from './validateForm';

interface Props {
  billing: ReturnType<typeof useBillingAddress>;
  page: ScrollRef;
}

/** The addresses that a company's bills are made out to, and the form for a new one. */
export function BillingAddressForm({ billing, page }: Props) {
  const { addresses, chosen, refusal } = billing;
  return (
    <>
      <PageTitle
        startText="Billing"
        endText="Address"
        rightText={chosen && 'ADD ADDRESS'}
        style={styles.title}
        onPressRightText={billing.add}
      />
      <AddressList items={addresses} type="billing" chosen={chosen} onChange={billing.choose} />
      {refusal && (
        <ScrollTarget page={page}>
          <AlertMessage type="error" message={refusal} />
        </ScrollTarget>
      )}
      {!chosen && <NewBillingAddress billing={billing} page={page} />}
    </>
  );
}

function NewBillingAddress({ billing, page }: Props) {
  const { form, fields, addressCheck, hasNoGst } = billing;
  const profile = useAppSelector(selectUserProfile);
  const isFirst = billing.addresses.length === 0;
  return (
    <>
      {!isFirst && <ScrollTarget page={page} />}
      {(isFirst || profile?.registeredGst) && (
        <>
          <GstField
            control={form.control}
            name="gst"
            rules={{ ...addressCheck.gstRules, required: !hasNoGst }}
            editable={!hasNoGst}
            loading={addressCheck.isChecking}
            afterChangeText={() => void addressCheck.checkGst()}
            onLayout={({ nativeEvent }) => fields.place('gst', nativeEvent.layout.y)}
          />
          {isFirst && <NoGstSwitch value={hasNoGst} onChange={billing.goWithoutGst} />}
          {!profile?.company_name && (
            <CompanyNameField
              control={form.control}
              name="company_name"
              onLayout={({ nativeEvent }) => fields.place('company_name', nativeEvent.layout.y)}
            />
          )}
        </>
      )}
      <PhoneField form={form} onPlace={fields.place} />
      <AddressFields form={form} pinCheck={addressCheck} onPlace={fields.place} />
    </>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 15 } });
