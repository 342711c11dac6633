/*
 * Checks that picture components keep the style from their first load event when a second event
 * reports a slightly different shape. Each case lists the two sizes as text: 541x481 has a ratio
 * of about 1.125, 538x478 one of about 1.126.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { CustomImage } from './CustomImage';
import { ImageView } from './ImageView';
import { ReturnRequestImage } from './ReturnRequestImage';

const box = { width: 320, height: 240 };

test.each([
  [
    'ImageView',
    <ImageView key="a" image="a.jpg" alt="part" ratio={1.33} style={box} />,
    ['541x481', '538x478'],
  ],
  [
    'CustomImage',
    <CustomImage key="b" source={{ uri: 'b.jpg' }} alt="part" width={110} />,
    ['220x194', '219x194'],
  ],
  [
    'ReturnRequestImage',
    <ReturnRequestImage key="c" uri="c.webp" alt="part" />,
    ['315x420', '315x419'],
  ],
])(
  '%s keeps its shape when Android loads the picture again in its new size',
  (_name, picture, sizes) => {
    render(picture);
    const [first, second] = sizes.map((size) => {
      const [width, height] = size.split('x').map(Number);
      const event = { nativeEvent: { source: { width, height } } };
      fireEvent(screen.getByLabelText('part'), 'load', event);
      // Looks the picture up again after the event to read the style that the load led to,
      // flattened so that nested style arrays compare by their values.
      return StyleSheet.flatten(screen.getByLabelText('part').props.style);
    });
    expect(second).toEqual(first);
  },
);
