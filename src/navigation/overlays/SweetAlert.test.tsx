import { act, screen, userEvent } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';
import { showAlert } from '@/store/alertSlice';
import { createStore } from '@/store/store';
import { renderScreen } from '../../../test/renderScreen';
import { SweetAlert } from './SweetAlert';

jest.mock('@/ui/FadingModal', () => jest.requireActual('@/ui/FadingModal.ios'));

test('on iOS the alert is not a Modal, as iOS shows none while a sheet is open', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const store = createStore();
  renderScreen(SweetAlert, { store });
  act(() => void store.dispatch(showAlert({ alertHeader: 'Offer', alertMessage: 'Is gone' })));
  expect(screen.getByText('Offer')).toBeVisible();
  expect(screen.UNSAFE_queryByType(Modal)).toBeNull();
  await userEvent.press(screen.getByText('OK'));
  expect(screen.queryByText('Offer')).toBeNull();
});
