import { AccessibilityInfo } from 'react-native';

/** iOS has no live regions: VoiceOver reads new text out only if the app announces it. */
export const announce = (message: string): void =>
  AccessibilityInfo.announceForAccessibility(message);
