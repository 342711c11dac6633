// Builds the gallery of the app's shared components into dist/gallery. To open it in a browser:
//   node scripts/build-gallery.mjs && npx serve dist/gallery
import { exportWeb } from './exportWeb.mjs';

await exportWeb('dist/gallery', {
  moreSources: ['e2e/gallery'],
  env: { EXPO_OVERRIDE_METRO_CONFIG: 'e2e/gallery/metro.config.js' },
});
