import { useRef } from 'react';
import type { View } from 'react-native';

/** A phone has no keyboard to be kept out of what is covered: `aria-hidden` says enough there. */
export const useInert = (_isInert: boolean) => useRef<View>(null);
