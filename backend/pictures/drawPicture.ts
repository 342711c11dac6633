/*
 * Turns an image path into a complete SVG. The path is split into kind, name, tint and box; the
 * kind selects the drawing and its background, and the name is checked against the known drawings.
 * A path of another form, an unknown kind or an unknown name gives undefined. No picture is
 * stored: each call draws it anew, and the same path gives the same picture.
 */
import { createBrands } from '../seeds/brands';
import { drawCar, isCarBody } from './carPicture';
import { drawBanner } from './drawBanner';
import { drawPart, isPartDrawing } from './partDrawings';
import { area, box, circle, line, METAL, SIDE } from './shapes';

/**
 * The tint in a path is an index into this list. Digits beyond its end, from 6 on, fall back to
 * the icon colour.
 */
const PART_COLOURS = ['#2f74c0', '#c2453d', '#2f8f6b', '#e08a2e', '#5b5fc7', '#4a637f'];
const CAR_COLOURS = [
  '#ccd5e0',
  '#c0392b',
  '#2f6db5',
  '#8d99a8',
  '#d98324',
  '#2d6a4f',
  '#39424e',
  '#7b2d43',
];
const ICON_COLOUR = '#12477a';

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/** A thing on a light ground, as a shop photographs it. */
const inStudio = (content: string) =>
  svg(
    320,
    240,
    [
      '<defs><radialGradient id="g" cy="0.42" r="0.75"><stop offset="0.35" stop-color="#ffffff"/><stop offset="1" stop-color="#e6edf5"/></radialGradient></defs>',
      '<rect width="320" height="240" fill="url(#g)"/>',
      '<ellipse cx="160" cy="213" rx="86" ry="8" fill="#0b1f3a" fill-opacity="0.1"/>',
      content,
    ].join(''),
  );

/** A thing on a white circle and a coloured background, as in a magazine. */
const onColour = (content: string, colour: string) =>
  svg(480, 248, box(0, 0, 480, 248, colour, 0) + circle(240, 124, 108, '#ffffff') + content);

/**
 * Scales first, then moves: with `at(163, 47, 1.75, …)` the point (44, 44) lands on (240, 124),
 * the centre of the circle in `onColour`.
 */
const at = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/**
 * A closed box with its top, left and right faces. The label is drawn flat, and the matrix slants
 * it onto the left face, going down 0.27 for each 0.96 to the right: its corner (8, 8) lands near
 * (75.7, 98.2).
 */
const carton = (content: string, colour: string) =>
  [
    area('M64 76 L160 50 L256 76 L160 100 Z', '#d9b78c'),
    area('M64 76 L160 100 V214 L64 184 Z', '#c79f70'),
    area('M256 76 L160 100 V214 L256 184 Z', '#b58b5b'),
    `<g transform="matrix(0.96 0.27 0 1 68 88)">${box(8, 8, 78, 78, '#ffffff', 4)}${box(8, 72, 78, 14, colour, 0)}${at(19, 10, 0.66, content)}</g>`,
    line('M112 63 L208 88 V112', '#ead2b0', 9),
  ].join('');

const shopFront = () =>
  [
    box(52, 70, 216, 134, '#f3ead9'),
    box(70, 122, 74, 82, METAL.light),
    box(164, 122, 86, 52, METAL.light),
    box(52, 96, 216, 18, PART_COLOURS[0] ?? ICON_COLOUR),
    area('M44 96 L60 60 H260 L276 96 Z', ICON_COLOUR),
  ].join('');

/**
 * Built once when the module loads, so that a picture of a brand needs just a lookup.
 */
const brandNames = new Map(createBrands().all.map(({ slug, name }) => [slug, name]));

function nameplate(name: string): string {
  // Long names shrink to fit the width of 240: 8 letters still get the full 46, while 10 get 38.
  const size = Math.min(46, 380 / name.length);
  return svg(
    240,
    80,
    `<text x="120" y="${40 + size * 0.35}" text-anchor="middle" font-family="Inter, Roboto, Arial, sans-serif" font-weight="800" font-style="italic" font-size="${size}" fill="${ICON_COLOUR}">${name}</text>`,
  );
}

/** Draws the picture for an image path of the catalogue; undefined if there is none. */
export function drawPicture(path: string): string | undefined {
  // "/part/brakeDisc-2-box.svg" gives the kind "part", the name "brakeDisc", the tint "2" and the
  // variant "-box". Without a match everything stays at its default, and the undefined kind meets
  // no case below.
  const [, kind, name = '', tint = '0', variant] =
    /^\/(\w+)\/(\w+?)(?:-(\d))?(-box)?\.(?:svg|jpg)$/.exec(path) ?? [];
  switch (kind) {
    case 'part':
    case 'family': {
      if (!isPartDrawing(name)) return undefined;
      const colour = PART_COLOURS[Number(tint)] ?? ICON_COLOUR;
      const part = drawPart(name, colour);
      return inStudio(variant ? carton(part, colour) : at(72, 28, 2, part));
    }
    case 'category':
      // An icon has no ground and one fixed colour, so a tint in the path has no effect.
      return isPartDrawing(name) ? svg(SIDE, SIDE, drawPart(name, ICON_COLOUR)) : undefined;
    case 'article': {
      const colour = PART_COLOURS[Number(tint)] ?? ICON_COLOUR;
      return isPartDrawing(name)
        ? onColour(at(163, 47, 1.75, drawPart(name, colour)), colour)
        : undefined;
    }
    case 'car':
      // There are eight car colours; the tints 8 and 9 give grey metal.
      return isCarBody(name)
        ? svg(240, 140, drawCar(name, CAR_COLOURS[Number(tint)] ?? METAL.mid))
        : undefined;
    case 'brand': {
      const brand = brandNames.get(name);
      return brand && nameplate(brand);
    }
    // This kind and the placeholder need some name in the path to match, but ignore what it is.
    case 'kiosk':
      return inStudio(shopFront());
    case 'banner':
      return drawBanner(name);
    case 'placeholder':
      return inStudio(at(72, 28, 2, drawPart('gear', METAL.mid)));
  }
}
