import { screen } from '@testing-library/react-native';
import { auth } from '@/platform/auth';
import { createStore } from '@/store/store';
import { backend } from '../../../../test/backend';
import { showScreen } from '../../../../test/showScreen';
import { signIn } from '../../../../test/signIn';
import { ProfilePoints } from './ProfilePoints';

afterEach(() => auth.signOut());

test.each([null, undefined])('points are counted where none are on sale: %s', async (bundles) => {
  const store = createStore();
  await signIn(store);
  const body = { tarvelPointsBalance: 27, rechargeBundles: bundles };
  await backend.misbehave({ path: '/billing/balance', body });
  showScreen(ProfilePoints, { store });
  expect(await screen.findByText('27 Points')).toBeVisible();
});
