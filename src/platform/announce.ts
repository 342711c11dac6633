import { AccessibilityInfo } from 'react-native';

const texts = new Set<string>();

function announceTexts() {
  const joined = [...texts].join('\n');
  texts.clear();
  // Without `queue`, VoiceOver drops the text if it is still reading the pressed control.
  AccessibilityInfo.announceForAccessibilityWithOptions(joined, { queue: true });
}

/**
 * Has TalkBack or VoiceOver read a text out. Joins the texts of the same moment, which would interrupt each other.
 */
export function announce(text: string): void {
  if (texts.size === 0) queueMicrotask(announceTexts);
  texts.add(text);
}
