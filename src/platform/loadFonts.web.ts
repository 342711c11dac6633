import { FontDisplay, loadAsync } from 'expo-font';
import black from '@/assets/fonts/Inter-Black.ttf';
import bold from '@/assets/fonts/Inter-Bold.ttf';
import medium from '@/assets/fonts/Inter-Medium.ttf';
import regular from '@/assets/fonts/Inter-Regular.ttf';
import semiBold from '@/assets/fonts/Inter-SemiBold.ttf';

/**
 * Fetches the typeface, which the phone builds carry within them. The first screen is drawn
 * meanwhile; its texts stay unseen until their font is there and never jump from one to another.
 */
export function loadFonts(): void {
  const faces = {
    'Inter-Regular': regular,
    'Inter-Medium': medium,
    'Inter-SemiBold': semiBold,
    'Inter-Bold': bold,
    'Inter-Black': black,
  };
  for (const [name, uri] of Object.entries(faces)) {
    // Without a font the browser falls back to its own: the app can be used all the same.
    loadAsync(name, { uri, display: FontDisplay.BLOCK }).catch(() => undefined);
  }
}
