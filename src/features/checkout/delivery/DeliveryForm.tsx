/*
 * Joins the shipping form, the optional billing form and the PROCEED button. The two hooks hold
 * the choices and input, and the forms only display them. PROCEED first validates what is shown,
 * then saves new addresses, refreshes the profile and finally calls `onComplete`.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import type { DeliveryInfo } from '@/api/records/checkout';
import type { CustomerAddress } from '@/api/records/customer';
import { useLazyGetProfileQuery } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { StepBody } from '../steps/StepBody';
import { BillingAddressForm } from './BillingAddressForm';
import { BusinessToggle } from './BusinessToggle';
import { ShippingAddressForm } from './ShippingAddressForm';
import type { AddressBook } from './useAddressBook';
import { useBillingAddress } from './useBillingAddress';
import { useIsMounted } from './useIsMounted';
import { useShippingAddress } from './useShippingAddress';
import type { ScrollRef } from './validateForm';

interface Props {
  shippingBook: AddressBook;
  billingBook: AddressBook;
  /** The addresses chosen on an earlier visit to this step. */
  deliveryInfo: DeliveryInfo;
  onComplete: (deliveryInfo: DeliveryInfo) => void;
}

/** The forms for the order's addresses. PROCEED saves new ones. */
export function DeliveryForm({ shippingBook, billingBook, deliveryInfo, onComplete }: Props) {
  const user = useAppSelector(selectUserState);
  const [getProfile] = useLazyGetProfileQuery();
  const page: ScrollRef = useRef(null);
  const isMounted = useIsMounted();
  const [isForCompany, setIsForCompany] = useState(false);
  // An existing billing address makes the order a business one regardless of the toggle, which is
  // then hidden.
  const isBusiness = isForCompany || billingBook.addresses.length > 0;

  const billing = useBillingAddress({ book: billingBook, earlier: deliveryInfo.billing, page });
  const shipping = useShippingAddress({
    book: shippingBook,
    earlier: deliveryInfo.shipping,
    page,
    // A location confirmed for a saved address resumes PROCEED with that address, so the customer
    // needn't press again.
    onLocated: (address) => void proceed(address),
  });

  // Works in two phases: `submit` validates and returns a getter, and only the getter saves. So an
  // error in either form leaves both unsaved. Shipping is saved first; if that fails, billing
  // isn't attempted.
  const getChosen = async (located?: CustomerAddress): Promise<DeliveryInfo | undefined> => {
    // Validate the lower form first: if both have errors, the page ends up scrolled to the upper one.
    const getBilling = isBusiness ? await billing.submit() : undefined;
    // A located address comes ready from the shipping hook, so it skips the shipping form's
    // validation.
    const getShipping = located ? async () => located : await shipping.submit();
    if (!getShipping || (isBusiness && !getBilling)) return undefined;
    const shippingAddress = await getShipping();
    if (!shippingAddress) return undefined;
    // No getter at this point means an individual's order, since a business order without one has
    // returned above.
    if (!getBilling) return { shipping: shippingAddress };
    const billingAddress = await getBilling();
    return billingAddress && { shipping: shippingAddress, billing: billingAddress };
  };
  const [isProceeding, setIsProceeding] = useState(false);
  const proceed = async (located?: CustomerAddress) => {
    Keyboard.dismiss();
    setIsProceeding(true);
    const chosen = await getChosen(located);
    // Without chosen addresses the profile isn't requested. If the request fails, the step stays
    // open, and another press repeats it.
    const isKnown = chosen && !(await getProfile()).isError;
    setIsProceeding(false);
    // The customer may have left during the requests, and a step that is gone must not move the
    // checkout on.
    if (isKnown && isMounted()) onComplete(chosen);
  };

  const isAtWork = isProceeding || shipping.isLocating;
  // This only drives the button's loading state. Input is blocked by the narrower `isAtWork`, so a
  // PIN check doesn't interrupt typing.
  const isBusy =
    isAtWork ||
    user.isFetching ||
    user.updateProfileIsFetching ||
    shipping.newAddress.pinCheck.isChecking ||
    billing.addressCheck.isChecking;
  return (
    <StepBody
      ref={page}
      // Block changes while PROCEED runs: the order must get the addresses that are shown.
      pointerEvents={isAtWork ? 'none' : 'auto'}
      footer={<ButtonSolid title="PROCEED" loading={isBusy} onPress={() => void proceed()} />}
    >
      <ShippingAddressForm shipping={shipping} page={page} />
      {billingBook.addresses.length === 0 && (
        <BusinessToggle
          isBusiness={isBusiness}
          isKnown={shippingBook.addresses.length > 0}
          onPress={() => setIsForCompany(!isForCompany)}
        />
      )}
      {isBusiness && <BillingAddressForm billing={billing} page={page} />}
    </StepBody>
  );
}
