/** The side of the square that contains each drawing. */
export const SIDE = 88;

export const METAL = { light: '#dfe6ef', mid: '#aebccd', dark: '#7387a0', ink: '#33465e' };

export const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

/** A ring whose line runs at the given radius. */
export const ring = (x: number, y: number, r: number, colour: string, width: number) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;

export const box = (
  x: number,
  y: number,
  width: number,
  height: number,
  fill: string,
  corner = 2,
) => `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;

export const area = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;

export const line = (d: string, colour: string, width: number, dash = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${dash && ` stroke-dasharray="${dash}"`}/>`;

export const turned = (degrees: number, ...shapes: string[]) =>
  `<g transform="rotate(${degrees} ${SIDE / 2} ${SIDE / 2})">${shapes.join('')}</g>`;

/** The same shape several times around the middle. */
export const around = (count: number, shape: string) =>
  Array.from({ length: count }, (_, index) => turned((360 / count) * index, shape)).join('');

/** The same shape several times, each a step further. */
export const row = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('');
