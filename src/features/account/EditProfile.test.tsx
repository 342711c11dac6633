/*
 * Checks how the profile form merges a late response with what the customer has typed meanwhile.
 * The store starts with a saved profile, the backend holds back the loaded one, and the test types
 * before releasing it.
 */
import { act, fireEvent, screen, userEvent, waitFor } from '@testing-library/react-native';
import { auth } from '@/platform/auth';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { createStore } from '@/store/store';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { sampleProfile } from '../../../test/samples';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { EditProfile } from './EditProfile';

afterEach(() => auth.signOut());

test('a loaded profile replaces the texts of the saved one, but not what is typed', async () => {
  const store = createStore();
  await signIn(store);
  // These names differ from the backend's, so the test can tell which profile a field shows.
  const saved = { ...sampleProfile, first_name: 'Former', last_name: 'Name' };
  store.dispatch(getProfileInfoSuccess(saved));
  // Until `behave` is called, the screen has only the saved profile to show.
  await backend.misbehave({ path: '/customer/profile', isHeld: true });
  renderScreen(EditProfile, { store, name: 'EditProfile' });
  const firstName = screen.getByPlaceholderText('First Name');
  expect(firstName).toHaveDisplayValue('Former');
  fireEvent.changeText(screen.getByPlaceholderText('Last Name'), 'Menon');
  const phone = screen.getByPlaceholderText('Phone');
  fireEvent.changeText(phone, '9000000113');

  await backend.behave();
  await waitFor(() => expect(firstName).toHaveDisplayValue('Asha'));
  expect(phone).toHaveDisplayValue('9000000113');
  await userEvent.press(screen.getByRole('button', { name: 'SAVE' }));
  await act(() => waitForRequests(store));
  // Loading the profile sends no body, so the filter leaves just the save. It holds the loaded
  // first name and the typed last name, without the phone number.
  const sent = (await backend.requests('/customer/profile')).map(({ body }) => body);
  expect(sent.filter(Boolean)).toEqual(['{"first_name":"Asha","last_name":"Menon"}']);
});
