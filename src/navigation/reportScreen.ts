import { AnalyticsService } from '@/analytics/AnalyticsService';
import { metricsScreenHandler } from '@/analytics/dataLayer';
import { FirebaseService } from '@/analytics/FirebaseService';
import type { CustomerProfile } from '@/api/records/customer';
import { getUnreadMessagesCount } from '@/features/support/inboxThunks';
import { auth } from '@/platform/auth';
import { cleverTap } from '@/platform/cleverTap';
import { deviceInfo } from '@/platform/deviceInfo';
import type { AppThunk } from '@/store/AppThunk';
import type { UserState } from '@/store/userReducer';

export const PROPERTIES_DELAY_MS = 500;

function getPhone({ phone, addresses }: CustomerProfile): string {
  const known = phone || addresses?.shipping?.phone || '';
  return known === '' || known.startsWith('+') ? known : `+91${known}`;
}

const getProperties = (profile: CustomerProfile, user: UserState) => ({
  client_id: deviceInfo.uniqueId,
  Identity: String(profile.id),
  Email: profile.email || '',
  Name: profile.first_name || '',
  SurName: profile.last_name || '',
  Phone: getPhone(profile),
  car_name: user.car_name || '',
  car_link: user.car_link || '',
  car_vos_link: user.vos_link || '',
  BT: String(profile.BT ?? 0),
  bds: (profile.BT ?? 0) > 0 ? 'yes' : 'no',
});

/** Reports the screen that has opened, and the customer's properties, to the analytics services. */
export const reportScreen =
  (name: string, previous: string | undefined): AppThunk =>
  (dispatch, getState) => {
    metricsScreenHandler(name);
    void FirebaseService.setCurrentScreen(name);
    cleverTap.recordScreenView(name);
    void dispatch(getUnreadMessagesCount());

    const { user } = getState();
    const { profile } = user;
    // The sign-in has just sent the same properties.
    if (!auth.currentUser || !profile || previous === 'Authorization') return;
    const properties = getProperties(profile, user);
    setTimeout(() => {
      // After a sign-out the services would assign these properties to the next customer.
      const isSameCustomer = getState().user.profile?.id === profile.id;
      if (isSameCustomer) AnalyticsService.setUserProperties(properties);
    }, PROPERTIES_DELAY_MS);
  };
