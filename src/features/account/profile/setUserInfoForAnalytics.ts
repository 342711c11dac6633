/*
 * Passes one customer's identity to CleverTap, Facebook, Firebase, Crashlytics and the error
 * monitor, and puts the profile into the store. The thunk first works out the id, names, phone,
 * e-mail and car data from the profile, its shipping address and the first garage car, then hands
 * each service the subset it takes, in that service's own key names. The second function undoes
 * part of this at a sign-out: it blanks the user in the crash reports and nulls the Firebase
 * properties.
 */
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { CleverTapService } from '@/analytics/CleverTapService';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { FacebookService } from '@/analytics/FacebookService';
import { FirebaseService } from '@/analytics/FirebaseService';
import type { CustomerAddress, CustomerProfile } from '@/api/records/customer';
import { deviceInfo } from '@/platform/deviceInfo';
import { errorMonitor } from '@/platform/errorMonitor';
import { setUserData } from '@/store/accountActions';
import type { AppThunk } from '@/store/AppThunk';
import { getGarageAnalyticsData } from '../userApi/getGarageAnalyticsData';

/**
 * Puts the country code +91 before a number that has no leading plus: 98765 becomes +9198765,
 * while +4412345 stays as it is. A missing or empty number gives an empty string, not a bare
 * prefix.
 */
function toInternational(phone?: string): string {
  if (!phone) return '';
  return phone.startsWith('+') ? phone : `+91${phone}`;
}

function getLocation(address?: CustomerAddress) {
  // Without a pin no location key is sent at all, even if the city or state is known: spreading
  // the empty object adds nothing.
  if (!address?.pin) return {};
  const { city, state, pin } = address;
  return { city: city || null, state: state || null, zip: String(pin), country: 'IN' };
}

/**
 * Identifies the customer to all analytics and crash reporting services. `optIn` also subscribes a new
 * customer to WhatsApp messages and e-mails.
 */
export const setUserInfoForAnalytics =
  (profile: CustomerProfile, extra: { email?: string } = {}, optIn = false): AppThunk =>
  (dispatch, getState) => {
    const firstName = profile.first_name ?? '';
    const lastName = profile.last_name ?? '';
    const BT = profile.BT ?? 0;
    const id = String(profile.id);
    // With an empty garage the helper gets undefined, just as in the call without an argument
    // further down.
    const car = getGarageAnalyticsData(getState().user.garageCars[0]);
    const shipping = profile.addresses?.shipping;
    // `||` instead of `??` lets an empty phone in the profile fall back to the shipping address
    // too.
    const phone = toInternational(profile.phone || shipping?.phone);
    const email = profile.email || extra.email || '';
    // The order is the reverse of the line above. If the profile has address A and `extra` has B,
    // analytics gets A and the crash reports get B.
    const reportEmail = extra.email || profile.email || '';

    // The car data is spread first, so a customer key of the same name would win. Without `optIn`
    // the two MSG keys are left out rather than sent as false. A BT of 0 gives '0' and 'no', a BT
    // of 5 gives '5' and 'yes'.
    CleverTapService.setUserProperties({
      ...car,
      client_id: deviceInfo.uniqueId,
      Identity: id,
      Email: email,
      Name: firstName,
      SurName: lastName,
      Phone: phone,
      BT: String(BT),
      bds: BT > 0 ? 'yes' : 'no',
      ...(optIn && { 'MSG-whatsapp': true, 'MSG-email': true }),
    });
    FacebookService.setUserID(id);
    FacebookService.updateUserProperties({
      email,
      firstName,
      lastName,
      phone,
      ...getLocation(shipping),
    });
    FirebaseService.setUserId(id);
    FirebaseService.setUserProperties({
      ...car,
      email,
      name: firstName,
      surname: lastName,
      phone,
    });
    CrashlyticsService.setUserId(id);
    CrashlyticsService.setAttributes({ email: reportEmail, name: `${firstName} ${lastName}` });
    errorMonitor.setUser({ id, email: reportEmail });
    dispatch(setUserData(profile));
  };

/** After a sign-out, keeps further reports from being assigned to the customer. */
export function clearUserInfoForAnalytics(): void {
  CrashlyticsService.setUserId('');
  CrashlyticsService.setAttributes({ email: '', name: '' });
  errorMonitor.setUser(null);
  AnalyticsService.setUserId(null);
  // A null removes a Firebase user property, and properties that aren't named keep their value.
  // One that is newly set elsewhere therefore has to be added here as well.
  FirebaseService.setUserProperties({
    ...getGarageAnalyticsData(),
    email: null,
    name: null,
    surname: null,
    phone: null,
    // The properties that `reportScreen` sets on each change of the screen.
    Identity: null,
    Email: null,
    Name: null,
    SurName: null,
    Phone: null,
    car_vos_link: null,
    BT: null,
    bds: null,
  });
}
