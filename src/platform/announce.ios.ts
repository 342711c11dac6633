import { AccessibilityInfo } from 'react-native';

/** An iPhone reads nothing out that merely comes up. */
export const announce = (message: string): void =>
  AccessibilityInfo.announceForAccessibility(message);
