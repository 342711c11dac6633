// Draws the launcher icons from src/assets/logo-mark.svg. Run it after changing that file.
import { readFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { ensureChromium } from './chromium.mjs';

const mark = readFileSync('src/assets/logo-mark.svg', 'utf8');
const icons = [
  { file: 'icon.png', background: '#12477A', share: 66 },
  // Android crops an adaptive icon to a circle or another shape: keep the logo well inside.
  { file: 'icon-foreground.png', background: 'transparent', share: 48 },
];

const browser = await chromium.launch({ executablePath: ensureChromium() });
const page = await browser.newPage({ viewport: { width: 512, height: 512 } });
for (const { file, background, share } of icons) {
  await page.setContent(
    `<body style="margin:0;height:100vh;display:grid;place-items:center;background:${background}">
       <div style="width:${share}%">${mark}</div>
     </body>`,
  );
  await page.screenshot({ path: `src/assets/${file}`, omitBackground: true });
}
await browser.close();
