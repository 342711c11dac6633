/*
 * Tests which Inter font a style leads to, and that a nested text is left to inherit.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from './Text';

// A full family name wins over the weight, while the bare "Inter" counts as regular.
test.each([
  [undefined, 'Inter-Regular'],
  [{ fontWeight: 'bold' as const }, 'Inter-Bold'],
  [{ fontWeight: 600 as const }, 'Inter-SemiBold'],
  [{ fontFamily: 'Inter' }, 'Inter-Regular'],
  [{ fontFamily: 'Inter-Black', fontWeight: 'bold' as const }, 'Inter-Black'],
])('the style %p is set in %s', (style, fontFamily) => {
  render(<Text style={style}>Part</Text>);
  // The weight is reset because the family's name already carries it.
  expect(screen.getByText('Part')).toHaveStyle({ fontFamily, fontWeight: 'normal' });
  expect(screen.getByText('Part')).toHaveProp('allowFontScaling', false);
});

test('a text within a text keeps the outer font', () => {
  render(
    <Text style={{ fontWeight: 'bold' }}>
      Total <Text>₹5</Text>
    </Text>,
  );
  expect(screen.getByText('₹5')).not.toHaveStyle({ fontFamily: 'Inter-Regular' });
});
