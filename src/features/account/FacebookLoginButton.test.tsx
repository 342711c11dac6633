/*
 * Checks that closing the sheet for a missing e-mail address also stops a sign-in that is already
 * on its way.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { auth } from '@/platform/auth';
import { standIns } from '@/platform/standIns.web';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { FacebookLoginButton } from './FacebookLoginButton';

const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

test('no account is created after the sheet for the e-mail address was closed', async () => {
  renderScreen(FacebookLoginButton);
  // This person has no e-mail address, which makes the sheet appear.
  standIns.setPerson('facebook', { id: 'f-7', name: 'Kiran' });
  await press('Sign in with Facebook');
  await userEvent.type(await screen.findByPlaceholderText('Email'), 'kiran@tarvel.test');

  await backend.misbehave({ path: '/customer/exists', isProcessed: true, isHeld: true });
  await press('OK');
  // The sheet is closed only after the backend has received the request, so that its answer comes
  // too late.
  await waitFor(async () => expect(await backend.requests('/customer/exists')).toHaveLength(1));
  await press('CANCEL');
  await backend.forgetRequests();
  await backend.behave();
  // Leaves time for a late sign-in to show up before the test looks for one.
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(await backend.requests('/identity/')).toEqual([]);
  expect(auth.currentUser).toBeNull();
});
