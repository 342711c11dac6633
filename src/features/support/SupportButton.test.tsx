import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { getMainRoute } from '@/api/navigationService';
import { setSupportButtonVisibility } from '@/store/coreSlice';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { renderScreen } from '../../../test/renderScreen';
import { SupportButton } from './SupportButton';

test('the tab is hidden during a search and on certain screens, and opens the contacts screen', async () => {
  const { dispatch } = renderScreen(SupportButton);
  const isShown = () => screen.queryByText('Support') !== null;
  act(() => void dispatch(setSmartSearchVisibility(true)));
  expect(isShown()).toBe(false);
  act(() => void dispatch(setSmartSearchVisibility(false)));
  expect(isShown()).toBe(true);
  act(() => void dispatch(setSupportButtonVisibility(false)));
  expect(isShown()).toBe(false);
  act(() => void dispatch(setSupportButtonVisibility(true)));

  await userEvent.press(screen.getByRole('button', { name: 'Support' }));
  await waitFor(() => expect(getMainRoute()?.name).toBe('Contacts'));
  expect(getMainRoute()?.params).toEqual({ startText: 'Help &', endText: 'Support' });
});
