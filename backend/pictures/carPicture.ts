/*
 * Draws a car from the side as SVG shapes, without the surrounding `svg` element. The body's name
 * picks a shape from a table, and the caller gives the paint colour. Shapes are painted in order,
 * so each one covers those before it. All bodies share the same ground, shadow and headlight, and
 * the wheels are placed by their radius.
 */
import { area, box, circle, line, METAL } from './shapes';

interface CarShape {
  /**
   * Closed SVG path of the whole body, filled with the paint colour.
   */
  outline: string;
  windows: string[];
  /**
   * The x of both wheel centres, then the radius they share. The height follows from the radius.
   */
  wheels: [front: number, rear: number, radius: number];
  /**
   * Open path for the door gaps, drawn as thin translucent lines over paint and windows.
   */
  doors: string;
  /**
   * Ready SVG for what only some bodies have, such as a roof rail, a spare wheel or a load bed.
   */
  extra?: string;
}

const { light, mid, dark, ink } = METAL;

/** Cars from the side, facing left, in a picture of 240 by 140. The ground is at y = 112. */
const SHAPES = {
  hatchback: {
    outline:
      'M22 92 Q20 74 40 69 L72 63 L98 39 Q105 33 118 33 H166 Q180 33 188 43 L204 64 Q215 68 216 84 V94 Q216 101 209 101 H30 Q23 101 22 92 Z',
    windows: [
      'M83 62 L103 43 Q107 40 113 40 H134 V62 Z',
      'M140 40 H164 Q174 40 179 46 L190 62 H140 Z',
    ],
    wheels: [62, 178, 17],
    doors: 'M84 64 Q82 84 90 99 M137 38 V99 M190 64 L186 80',
  },
  sedan: {
    outline:
      'M14 92 Q12 76 34 71 L74 65 L102 43 Q109 38 120 38 H146 Q158 38 166 44 L188 64 L218 68 Q228 71 228 84 V94 Q228 101 221 101 H22 Q15 101 14 92 Z',
    windows: [
      'M86 64 L107 47 Q111 44 117 44 H128 V64 Z',
      'M134 44 H146 Q155 44 161 49 L177 64 H134 Z',
    ],
    wheels: [56, 184, 17],
    doors: 'M86 66 Q84 86 92 99 M131 43 V99 M178 66 Q174 78 166 84',
  },
  suv: {
    outline:
      'M20 92 V76 Q20 64 38 61 L74 56 L94 31 Q99 25 110 25 H190 Q202 25 206 34 L217 60 Q220 64 220 76 V93 Q220 100 213 100 H28 Q20 100 20 92 Z',
    windows: [
      'M84 55 L99 36 Q102 32 108 32 H128 V55 Z',
      'M134 32 H166 V55 H134 Z',
      'M172 32 H188 Q197 32 200 38 L207 55 H172 Z',
    ],
    wheels: [60, 180, 20],
    doors: 'M84 57 Q82 80 90 96 M131 30 V98 M169 57 Q168 74 160 80',
    extra: line('M112 23 H188', dark, 3) + box(20, 92, 200, 7, ink, 3),
  },
  mpv: {
    outline:
      'M18 92 Q16 74 38 67 L90 35 Q100 28 114 28 H192 Q204 28 209 38 L220 64 Q222 70 222 80 V94 Q222 101 215 101 H26 Q19 101 18 92 Z',
    windows: [
      'M64 61 L94 41 Q101 36 110 36 H120 V61 Z',
      'M126 36 H162 V61 H126 Z',
      'M168 36 H190 Q199 36 202 42 L209 61 H168 Z',
    ],
    wheels: [58, 184, 17],
    doors: 'M82 64 Q80 84 88 99 M123 36 V99 M165 36 V84',
  },
  van: {
    outline:
      'M18 92 V74 Q19 64 32 60 L50 28 Q54 21 64 21 H208 Q218 21 218 31 V94 Q218 101 211 101 H26 Q18 101 18 92 Z',
    windows: [
      'M42 58 L56 33 Q58 29 64 29 H84 V58 Z',
      'M92 29 H146 V58 H92 Z',
      'M154 29 H206 V58 H154 Z',
    ],
    wheels: [52, 184, 16],
    doors: 'M88 28 V99 M150 28 V99 M90 66 H148',
  },
  jeep: {
    outline:
      'M22 90 V66 Q22 61 28 61 H88 L94 31 Q95 27 100 27 H206 Q212 27 212 33 V92 Q212 98 206 98 H28 Q22 98 22 90 Z',
    windows: ['M96 58 L101 35 H132 V58 Z', 'M140 35 H204 V58 H140 Z'],
    wheels: [58, 180, 21],
    doors: 'M92 62 V96 M136 32 V96',
    extra: box(94, 25, 119, 8, ink, 3) + circle(217, 64, 15, ink) + circle(217, 64, 7, mid),
  },
  truck: {
    outline:
      'M16 94 V70 Q17 62 26 58 L38 32 Q42 25 51 25 H84 Q90 25 90 31 V94 Q90 101 83 101 H23 Q16 101 16 94 Z',
    windows: ['M34 58 L45 36 Q47 32 52 32 H80 V58 Z'],
    wheels: [48, 182, 17],
    doors: 'M32 62 V98 M84 30 V98',
    extra:
      box(86, 90, 138, 9, ink, 2) +
      box(94, 44, 130, 46, light, 2) +
      line('M94 44 H224 M126 46 V88 M159 46 V88 M192 46 V88', mid, 3),
  },
} satisfies Record<string, CarShape>;

/**
 * `satisfies` checks the shapes but keeps their keys, so this is a union of the exact names and a
 * new shape joins it by itself.
 */
export type CarBody = keyof typeof SHAPES;

/**
 * Looks at own keys only, so an inherited name such as "toString" is no car body.
 */
export const isCarBody = (name: string): name is CarBody => Object.hasOwn(SHAPES, name);

const wheel = (x: number, radius: number) => {
  // Puts the tyre on the ground: a radius of 17 gives a centre at y = 95, and 95 + 17 = 112.
  const y = 112 - radius;
  // From the largest circle to the smallest, since a larger one painted later would hide the rest.
  // The first is 4 wider than the tyre and forms the dark wheel arch.
  return [
    circle(x, y, radius + 4, '#1d2a3a'),
    circle(x, y, radius, ink),
    circle(x, y, radius * 0.62, light),
    circle(x, y, radius * 0.42, mid),
    circle(x, y, radius * 0.16, ink),
  ].join('');
};

export function drawCar(body: CarBody, colour: string): string {
  // The type makes `extra` optional for every body; those without it add an empty string.
  const { outline, windows, wheels, doors, extra = '' }: CarShape = SHAPES[body];
  const [front, rear, radius] = wheels;
  // The extras come before the windows and doors, and the wheels last, so that they cover the
  // lower edge of the body.
  return [
    `<ellipse cx="120" cy="113" rx="106" ry="7" fill="#0b1f3a" fill-opacity="0.12"/>`,
    area(outline, colour),
    extra,
    ...windows.map((window) => area(window, '#2b3f57')),
    line(doors, '#00000033', 1.6),
    box(19, 72, 13, 8, '#fff4cf', 4),
    wheel(front, radius),
    wheel(rear, radius),
  ].join('');
}
