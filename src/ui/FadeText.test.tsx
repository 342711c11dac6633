import { render, screen } from '@testing-library/react-native';
import { deviceInfo } from '@/platform/deviceInfo';
import { FadeText } from './FadeText';

test.each([
  ['OPPO', 'tail'],
  ['samsung', 'clip'],
])('on a phone by %s a long text ends by "%s"', (brand, ending) => {
  jest.replaceProperty(deviceInfo, 'brand', brand);
  render(<FadeText>Front brake disc</FadeText>);
  expect(screen.getByText('Front brake disc')).toHaveProp('ellipsizeMode', ending);
  jest.restoreAllMocks();
});
