import black from '@/assets/fonts/Inter-Black.ttf';
import bold from '@/assets/fonts/Inter-Bold.ttf';
import medium from '@/assets/fonts/Inter-Medium.ttf';
import regular from '@/assets/fonts/Inter-Regular.ttf';
import semiBold from '@/assets/fonts/Inter-SemiBold.ttf';

/**
 * Names the typeface's files, which the phone builds carry within them. The browser fetches each
 * when a text first needs it; that text stays unseen meanwhile and never jumps to another font.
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
