import type { CarouselPanGesture } from 'react-native-reanimated-carousel';

/** Lets a carousel take sideways swipes only, so that the page around it still scrolls. */
export function keepVerticalScroll(gesture: CarouselPanGesture): void {
  gesture.activeOffsetX([-10, 10]);
  gesture.config.touchAction = 'pan-y';
}
