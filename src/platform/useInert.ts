import { useRef } from 'react';
import type { View } from 'react-native';

/** Does nothing on a phone, which has no keyboard focus: `aria-hidden` is enough for a covered area. */
export const useInert = (_isInert: boolean) => useRef<View>(null);
