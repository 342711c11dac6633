import { useWindowDimensions } from 'react-native';

/**
 * The height that a picture may take, given as a share of the window's. On a tablet in landscape,
 * a picture that is only as wide as its place would push everything below it off the screen.
 */
export const useMaxPictureHeight = (share: number) => share * useWindowDimensions().height;
