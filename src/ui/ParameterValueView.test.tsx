import { fireEvent, render, screen } from '@testing-library/react-native';
import { Share } from 'react-native';
import { ParameterValueView } from './ParameterValueView';

test.each([
  ['Country of Origin', 'south korea', 'South Korea'],
  ['Country of Origin', 'u.s.a.', 'U.S.A.'],
  ['Made in', 'Prc', 'PRC'],
  ['Made in', 'south korea', 'south korea'],
  ['Genuine', true, 'Yes '],
  ['Genuine', false, 'No'],
  ['Pack', 4, '4'],
])('%s: %p shows "%s"', (label, value, text) => {
  render(<ParameterValueView label={label} value={value} />);
  expect(screen.getByText(text, { normalizer: (rawText) => rawText })).toBeVisible();
});

test('a press on the label shares the value', () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  render(<ParameterValueView label="Part number" value="55311M68K00" share />);
  fireEvent.press(screen.getByText('55311M68K00'));
  expect(share).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Part number'));
  expect(share).toHaveBeenCalledWith({ title: 'Part number', message: '55311M68K00' });
});
