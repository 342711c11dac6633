import black from '@/assets/fonts/Inter-Black.ttf';
import bold from '@/assets/fonts/Inter-Bold.ttf';
import medium from '@/assets/fonts/Inter-Medium.ttf';
import regular from '@/assets/fonts/Inter-Regular.ttf';
import semiBold from '@/assets/fonts/Inter-SemiBold.ttf';

/**
 * Registers the fonts, which are part of the phone builds. The browser loads each file when a text first
 * needs it. Until then it hides the text, for some seconds at most, instead of using another font.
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
    document.fonts.add(new FontFace(name, `url(${uri})`, { display: 'block' }));
  }
}
