import { navigationRef } from '@/api/navigationService';
import type { Target } from './LinkRow';

/**
 * The home page, unless it is in front or about to be. Links to the whole catalogue also lead there, as it
 * lists all categories and brands.
 */
export function openHome(): Target | undefined {
  const name = navigationRef.isReady() && navigationRef.getCurrentRoute()?.name;
  return name && name !== 'Splash' && name !== 'Home' ? { route: 'Home' } : undefined;
}
