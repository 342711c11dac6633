/*
 * Resolves PINs to places and checks GST numbers. A PIN counts only by its district, so all PINs
 * with the same first three digits share their city and delivery terms.
 */
import type { PinInfo } from '../../src/api/records/customer';
import { DISTRICTS, STATES } from '../seeds/locations';

const BLOCKED = 'We do not deliver to this PIN yet. Please choose another address.';

export function findPin(pin: string): PinInfo | undefined {
  // 110020 is looked up as "110". Anything but six digits gives undefined, like an unknown
  // district.
  const district = /^\d{6}$/.test(pin) ? DISTRICTS.get(pin.slice(0, 3)) : undefined;
  return (
    district && {
      pin: Number(pin),
      city: district.city,
      state: district.state,
      expressAvailable: district.delivery === 'express',
      checkoutBlocked: district.delivery === 'none',
      checkoutBlockedMessage: district.delivery === 'none' ? BLOCKED : '',
      onlyIndiaPost: district.delivery === 'indiaPost',
    }
  );
}

/** The state's code, the ten characters of the tax account, a serial number, "Z" and a check character. */
export const isGstNumber = (gst: string) => /^\d{2}[A-Z]{5}\d{4}[A-Z][1-9A-Z]Z[\dA-Z]$/.test(gst);

/**
 * Compares the prefix only; `isGstNumber` checks the form.
 */
export const isGstOfState = (gst: string, stateName: string) =>
  STATES.some(({ name, gstCode }) => name === stateName && gst.startsWith(gstCode));
