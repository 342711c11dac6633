import { render, screen } from '@testing-library/react-native';
import { Root } from './Root';

test('draws the backend’s answer', async () => {
  render(<Root />);
  expect(await screen.findByText('Maruti Suzuki')).toBeVisible();
});
