/*
 * Composes an advertisement as a complete SVG: a headline and a line of text on the left, a part
 * on a white circle on the right, all over a gradient. The name picks the contents from a fixed
 * table, and an unknown name gives undefined.
 */
import { drawPart, type PartDrawing } from './partDrawings';
import { circle } from './shapes';

interface Banner {
  /**
   * Two lines, split by hand because SVG text does not wrap.
   */
  headline: [string, string];
  text: string;
  drawing: PartDrawing;
  /**
   * The gradient's colours from the top left to the bottom right. The second one also colours the
   * part.
   */
  colours: [string, string];
}

/** The shop's advertisements by the names of their pictures. */
const BANNERS: Record<string, Banner> = {
  brakes: {
    headline: ['Brakes you', 'can trust'],
    text: 'Up to 40% off discs and pads',
    drawing: 'brakeDisc',
    colours: ['#0f3a66', '#2f74c0'],
  },
  service: {
    headline: ['Service at', 'home'],
    text: 'Filters, oil and plugs in one place',
    drawing: 'filter',
    colours: ['#14524a', '#2f8f6b'],
  },
  damaged: {
    headline: ['Box damaged,', 'part fine'],
    text: 'The same part for less',
    drawing: 'bumper',
    colours: ['#6b2b1a', '#e08a2e'],
  },
};

const FONT = 'font-family="Inter, Roboto, Arial, sans-serif" fill="#ffffff"';

/** Draws an advertisement, twice as wide as high. */
export function drawBanner(name: string): string | undefined {
  const banner = BANNERS[name];
  if (!banner) return undefined;
  const { headline, text, drawing, colours } = banner;
  const [first, second] = headline;
  // The part is moved and scaled so that its point (44, 44) lies at the circle's centre: 493 + 44
  // × 2.66 is about 610, and 73 + 44 × 2.66 about 190.
  return [
    '<svg xmlns="http://www.w3.org/2000/svg" width="800" height="400" viewBox="0 0 800 400">',
    `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="${colours[0]}"/><stop offset="1" stop-color="${colours[1]}"/></linearGradient></defs>`,
    '<rect width="800" height="400" fill="url(#g)"/>',
    circle(610, 190, 160, '#ffffff'),
    `<g transform="translate(493 73) scale(2.66)">${drawPart(drawing, colours[1])}</g>`,
    `<text x="44" y="150" font-size="56" font-weight="800" ${FONT}>${first}</text>`,
    `<text x="44" y="214" font-size="56" font-weight="800" ${FONT}>${second}</text>`,
    `<text x="44" y="268" font-size="23" ${FONT}>${text}</text>`,
    '</svg>',
  ].join('');
}
