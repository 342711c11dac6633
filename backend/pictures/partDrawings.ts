/*
 * Builds pictures of car parts as strings of SVG markup, without an enclosing svg element. One
 * table holds a function for each picture, which takes the brand's colour and joins shapes laid
 * out on a square of 88 units with its middle at 44 44. Shapes paint in the order they are listed,
 * so a later one covers an earlier one, and many drawings rely on that to hide ends and edges. A
 * name from outside is narrowed to a key of the table by isPartDrawing, and drawPart then calls
 * the entry under that key.
 */
import { area, around, box, circle, line, METAL, ring, row, turned } from './shapes';

/**
 * The tones run from the palest, light, to the darkest, ink. They are the same for each brand, so
 * a change in METAL shows in the drawings that use them.
 */
const { light, mid, dark, ink } = METAL;

/** Draws each kind of part, with one colour that tells the brands apart. */
const DRAWINGS = {
  // The seven pleats begin at x 26 and step by 5.4, so the last covers 58.4 to 60.8 and stays
  // inside the body, which ends at 66. The last two digits of '#ffffff55' are an opacity of about
  // a third, which lets the brand's colour show through the pleats.
  filter: (colour: string) =>
    [
      box(31, 9, 26, 7, dark),
      box(25, 15, 38, 7, mid),
      box(22, 21, 44, 50, colour, 5),
      row(7, (n) => box(26 + 5.4 * n, 27, 2.4, 38, '#ffffff55', 1)),
      box(28, 71, 32, 7, ink),
    ].join(''),
  // The plug is laid out upright around x 44, and the whole group is then turned 25 degrees
  // clockwise, so the coordinates are those before the turn. In the thread the small l is
  // relative: each line goes 18 right and 2 up from its start, the last from y 69 to 67, inside
  // the box that ends at 72.
  sparkPlug: (colour: string) =>
    turned(
      25,
      box(41, 4, 6, 8, dark),
      box(36, 11, 16, 27, '#ffffff', 3),
      row(3, (n) => box(36, 15 + 6 * n, 16, 2, mid, 1)),
      box(36, 32, 16, 4, colour, 0),
      box(29, 38, 30, 12, dark, 3),
      box(35, 50, 18, 22, mid, 1),
      row(4, (n) => line(`M35 ${54 + 5 * n} l18 -2`, dark, 1.5)),
      box(42, 72, 4, 5, ink, 0),
      line('M51 72 v9 h-8', dark, 3),
    ),
  // A negative angle turns anticlockwise, so the blade, drawn level here, rises to the right in
  // the picture.
  wiper: (colour: string) =>
    turned(
      -32,
      line('M6 54 H82', ink, 4),
      line('M8 60 H80', colour, 3),
      line('M18 54 L44 44 L70 54', dark, 4),
      line('M44 44 L58 18', mid, 6),
      circle(59, 16, 6, ink),
    ),
  // The same path is drawn twice, wide in ink and then narrow in the brand's colour, so both
  // copies must change together. Round caps lengthen each dash by the width of the line: '1 5' at
  // width 2.5 looks like dashes of 3.5 with gaps of 2.5.
  belt: (colour: string) =>
    [
      line(
        'M18 28 A17 17 0 0 1 48 16 L72 50 A15 15 0 0 1 58 74 L30 66 A17 17 0 0 1 16 46 Z',
        ink,
        8,
      ),
      line(
        'M18 28 A17 17 0 0 1 48 16 L72 50 A15 15 0 0 1 58 74 L30 66 A17 17 0 0 1 16 46 Z',
        colour,
        2.5,
        '1 5',
      ),
      circle(34, 29, 10, mid),
      circle(34, 29, 4, ink),
      circle(58, 59, 9, mid),
      circle(58, 59, 3.5, ink),
      circle(32, 52, 6, light),
    ].join(''),
  // Each ring of 18 holes steps by 20 degrees. The inner ring's hole is first turned by 10, and
  // since both turns share the same middle the angles add up to 10, 30, 50 and so on, halfway
  // between the outer holes.
  brakeDisc: (colour: string) =>
    [
      circle(44, 44, 38, dark),
      circle(44, 44, 36, light),
      around(18, circle(44, 14, 1.8, dark)),
      around(18, turned(10, circle(44, 21, 1.8, dark))),
      circle(44, 44, 19, mid),
      circle(44, 44, 16, colour),
      around(5, circle(44, 33.5, 2.4, ink)),
      circle(44, 44, 6.5, ink),
    ].join(''),
  // Both pads come from one outline, the second moved down by 26. The offset has to be added to
  // each y, control points included, and not to any x. The lowest corner goes from 54 to 80, still
  // inside the square.
  brakePad: (colour: string) =>
    [0, 26]
      .map((y) =>
        [
          area(
            `M8 ${38 + y} Q44 ${2 + y} 80 ${38 + y} L72 ${54 + y} Q44 ${32 + y} 16 ${54 + y} Z`,
            ink,
          ),
          area(
            `M16 ${38 + y} Q44 ${11 + y} 72 ${38 + y} L66 ${48 + y} Q44 ${29 + y} 22 ${48 + y} Z`,
            colour,
          ),
          line(`M44 ${25 + y} V${37 + y}`, ink, 2),
        ].join(''),
      )
      .join(''),
  // The right shoe mirrors the left about x 44, so matching x values add up to 88, as 36 and 52 or
  // 33 and 55 do. The flag before the end point of each arc changes from 0 to 1, without which the
  // right shoe would bend inwards.
  brakeShoe: (colour: string) =>
    [
      line('M36 12 A33 33 0 0 0 36 76', ink, 12),
      line('M33 10 A36 36 0 0 0 33 78', colour, 5),
      line('M52 12 A33 33 0 0 1 52 76', ink, 12),
      line('M55 10 A36 36 0 0 1 55 78', colour, 5),
      line('M30 30 H58', mid, 3, '2 4'),
      line('M30 58 H58', mid, 3, '2 4'),
    ].join(''),
  caliper: (colour: string) =>
    [
      circle(36, 48, 32, mid),
      circle(36, 48, 29, light),
      circle(36, 48, 12, mid),
      circle(36, 48, 5, ink),
      area('M46 10 Q78 16 82 48 Q82 66 72 72 L58 64 Q64 44 40 28 Z', colour),
      circle(66, 36, 6, ink),
      circle(71, 54, 5, ink),
    ].join(''),
  // S mirrors the previous control point to start its own curve, which keeps the bends smooth.
  // Moving a control point therefore also reshapes the segment after it.
  cable: (colour: string) =>
    [
      line('M12 22 C50 2 78 24 52 40 S12 56 34 72 S66 76 74 66', ink, 5),
      line('M12 22 C50 2 78 24 52 40 S12 56 34 72 S66 76 74 66', colour, 1.5),
      turned(-18, box(2, 26, 14, 9, mid)),
      circle(76, 62, 7, mid),
      circle(76, 62, 3, ink),
    ].join(''),
  // Only the body is inside the turned group. The wire is drawn in the coordinates of the final
  // picture, so a new angle for the body means placing the start of the wire again.
  sensor: (colour: string) =>
    [
      line('M60 26 C84 26 80 60 62 58 S44 72 62 80', ink, 4),
      turned(
        45,
        box(20, 30, 18, 28, mid, 3),
        box(38, 26, 9, 36, dark),
        box(47, 33, 17, 22, colour, 3),
        box(8, 36, 12, 16, light, 4),
      ),
    ].join(''),
  // The five coils start at y 27 to 55 on the left and end 5 higher on the right, which keeps them
  // between the plates at 17 and 55.
  shockAbsorber: (colour: string) =>
    turned(
      24,
      circle(44, 9, 7, dark),
      circle(44, 9, 3, light),
      box(41, 15, 6, 30, mid, 1),
      box(37, 40, 14, 34, ink, 3),
      box(28, 17, 32, 4, dark),
      box(28, 55, 32, 4, dark),
      row(5, (n) => line(`M30 ${27 + 7 * n} L58 ${22 + 7 * n}`, colour, 4.5)),
      circle(44, 79, 7, dark),
      circle(44, 79, 3, light),
    ),
  // The six ink strands are the back of the spring and must come first. Strand n joins the right
  // end of front coil n to the left end of coil n + 1: for n = 0 it runs from 24 22 to 64 12. That
  // is why there is one strand fewer than there are coils.
  spring: (colour: string) =>
    [
      row(6, (n) => line(`M24 ${22 + 10 * n} L64 ${12 + 10 * n}`, ink, 4)),
      row(7, (n) => line(`M24 ${12 + 10 * n} Q44 ${24 + 10 * n} 64 ${12 + 10 * n}`, colour, 6)),
    ].join(''),
  // Ink 13 wide under colour 8 wide leaves an outline of 2.5 on each side. The joints come last to
  // cover the ends of the lines.
  arm: (colour: string) =>
    [
      line('M16 20 L62 66 L72 18', ink, 13),
      line('M16 20 L62 66 L72 18', colour, 8),
      line('M34 38 L68 38', colour, 7),
      circle(16, 20, 10, dark),
      circle(16, 20, 4.5, light),
      circle(72, 18, 10, dark),
      circle(72, 18, 4.5, light),
      circle(62, 68, 11, ink),
      circle(62, 68, 6, mid),
    ].join(''),
  rod: (colour: string) =>
    turned(
      -38,
      line('M14 44 H74', dark, 8),
      box(30, 38, 22, 12, colour, 3),
      circle(10, 44, 9, ink),
      circle(10, 44, 4, light),
      circle(78, 44, 9, ink),
      box(75, 22, 6, 16, mid, 1),
    ),
  // The balls sit 22 from the middle with a radius of 5, so they fill the groove from 17 to 27
  // exactly. Changing the inner or outer circle means changing the balls too.
  bearing: (colour: string) =>
    [
      circle(44, 44, 37, dark),
      circle(44, 44, 34, light),
      circle(44, 44, 27, ink),
      around(11, circle(44, 22, 5, '#ffffff')),
      circle(44, 44, 17, colour),
      circle(44, 44, 12, '#ffffff'),
    ].join(''),
  // The ellipses are written out because the shape helpers only make round circles. The first one
  // covers the straight upper edge of the side wall at y 30.
  bush: (colour: string) =>
    [
      area('M14 30 H74 V60 A30 14 0 0 1 14 60 Z', dark),
      `<ellipse cx="44" cy="30" rx="30" ry="15" fill="${light}"/>`,
      `<ellipse cx="44" cy="30" rx="24" ry="11.5" fill="${ink}"/>`,
      `<ellipse cx="44" cy="28" rx="13" ry="6.5" fill="${colour}"/>`,
      `<ellipse cx="44" cy="28" rx="7" ry="3.4" fill="#ffffff"/>`,
    ].join(''),
  // The rim's line is centred on radius 33 and 8 wide, so it covers 29 to 37. The spokes reach 30
  // from the middle and so end within the rim.
  steeringWheel: (colour: string) =>
    [
      ring(44, 44, 33, ink, 8),
      line('M14 42 H74', ink, 7),
      line('M44 46 V74', ink, 8),
      circle(44, 44, 13, colour),
      circle(44, 44, 5, '#ffffff'),
    ].join(''),
  pump: (colour: string) =>
    [
      box(56, 12, 24, 16, mid, 3),
      circle(42, 46, 33, dark),
      circle(42, 46, 28, light),
      around(6, line('M44 42 Q50 32 44 24', mid, 4)),
      circle(42, 46, 14, colour),
      circle(42, 46, 5, ink),
      circle(16, 24, 4, dark),
      circle(20, 74, 4, dark),
    ].join(''),
  piston: (colour: string) =>
    [
      line('M44 44 L54 76', dark, 10),
      circle(55, 76, 9, dark),
      circle(55, 76, 4.5, light),
      box(18, 8, 52, 46, light, 4),
      box(18, 8, 52, 8, colour, 3),
      row(3, (n) => box(18, 19 + 5 * n, 52, 2, ink, 0)),
      circle(44, 44, 6.5, mid),
      circle(44, 44, 3.5, ink),
    ].join(''),
  // One valve is drawn around x 44 and moved 19 to each side, to 25 and 63. The index moves the
  // second one down by 4, so the two stand at different heights.
  valve: (colour: string) =>
    [-19, 19]
      .map((x, index) =>
        [
          `<g transform="translate(${x} ${4 * index})">`,
          box(41.5, 4, 5, 60, mid, 1),
          box(36, 6, 16, 4, ink),
          row(4, (n) => line(`M37 ${19 + 6 * n} L51 ${15 + 6 * n}`, colour, 3)),
          area('M41.5 52 Q41 66 29 72 H59 Q47 66 46.5 52 Z', dark),
          box(28, 71, 32, 5, ink, 2),
          '</g>',
        ].join(''),
      )
      .join(''),
  // The bores are centred at x 22, 44 and 66. The bolt holes use the same step of 22 but start at
  // 11, which puts them halfway between the bores and outside the first and last.
  gasket: (colour: string) =>
    [
      box(5, 22, 78, 44, ink, 8),
      box(7, 24, 74, 40, colour, 7),
      row(3, (n) => circle(22 + 22 * n, 44, 11, ink)),
      row(3, (n) => circle(22 + 22 * n, 44, 9, '#ffffff')),
      row(4, (n) => circle(11 + 22 * n, 29, 2, '#ffffff')),
      row(4, (n) => circle(11 + 22 * n, 59, 2, '#ffffff')),
    ].join(''),
  chain: (colour: string) =>
    [
      line('M28 20 A15 15 0 0 1 58 20 L64 60 A20 20 0 0 1 24 60 Z', dark, 7),
      line('M28 20 A15 15 0 0 1 58 20 L64 60 A20 20 0 0 1 24 60 Z', light, 3, '1 6'),
      circle(43, 21, 9, colour),
      circle(43, 21, 3.5, '#ffffff'),
      circle(44, 61, 13, colour),
      circle(44, 61, 5, '#ffffff'),
    ].join(''),
  // The helper around always turns about 44 44, but this housing is centred at 42 46. The blades
  // are therefore moved by -2 2 as a group, after being turned.
  turbo: (colour: string) =>
    [
      area('M44 8 H80 V26 H62 Z', mid),
      circle(42, 46, 36, mid),
      circle(42, 46, 27, dark),
      circle(42, 46, 23, light),
      `<g transform="translate(-2 2)">${around(8, area('M44 40 Q52 34 50 23 Q42 28 41 38 Z', colour))}</g>`,
      circle(42, 46, 6, ink),
    ].join(''),
  // The coloured tanks are drawn after the core so that they cover the ends of the upright lines
  // at y 18 and 70. The last of the 15 lines stands at x 73.8, inside the core's edge at 76.
  radiator: (colour: string) =>
    [
      box(6, 12, 76, 64, dark, 4),
      box(12, 16, 64, 56, light, 1),
      row(15, (n) => line(`M${15 + 4.2 * n} 18 V70`, mid, 1.5)),
      row(5, (n) => line(`M13 ${24 + 10 * n} H75`, dark, 1.5)),
      box(4, 10, 80, 8, colour, 3),
      box(4, 70, 80, 8, colour, 3),
      box(20, 4, 10, 7, ink),
    ].join(''),
  fan: (colour: string) =>
    [
      ring(44, 44, 37, ink, 5),
      around(7, area('M44 40 Q60 30 52 12 Q40 12 38 24 Q37 33 44 40 Z', colour)),
      circle(44, 44, 9, ink),
      circle(44, 44, 4, light),
    ].join(''),
  // The pulley reaches x 53 and overlaps the first ribs, so it has to be drawn after them.
  compressor: (colour: string) =>
    [
      box(28, 18, 52, 50, light, 8),
      row(4, (n) => box(40 + 9 * n, 18, 3, 50, mid, 0)),
      box(44, 8, 24, 11, dark),
      circle(28, 44, 25, ink),
      circle(28, 44, 20, colour),
      ring(28, 44, 12, '#ffffff55', 2),
      circle(28, 44, 6, light),
    ].join(''),
  injector: (colour: string) =>
    turned(
      30,
      box(39, 2, 10, 12, mid),
      ring(44, 15, 6, ink, 4),
      box(33, 18, 22, 30, colour, 4),
      box(53, 22, 15, 14, ink, 3),
      box(37, 48, 14, 18, mid),
      row(3, (n) => box(37, 51 + 5 * n, 14, 1.6, dark, 0)),
      box(41, 66, 6, 14, dark),
    ),
  tank: (colour: string) =>
    [
      box(54, 8, 14, 14, dark, 3),
      box(51, 5, 20, 7, ink, 3),
      box(6, 20, 76, 52, colour, 13),
      box(12, 26, 64, 10, '#ffffff44', 5),
      box(22, 18, 6, 56, ink, 1),
      box(60, 18, 6, 56, ink, 1),
    ].join(''),
  hose: (colour: string) =>
    [
      line('M18 18 H42 Q62 18 62 38 V52 Q62 68 74 68', ink, 18),
      line('M18 14 H42 Q65 14 66 38', '#ffffff33', 3),
      line('M24 9 V27', colour, 4),
      line('M68 60 V77', colour, 4),
      `<ellipse cx="11" cy="18" rx="5" ry="9" fill="${dark}"/>`,
    ].join(''),
  muffler: (colour: string) =>
    [
      line('M4 54 H20', dark, 8),
      line('M66 34 H84', dark, 8),
      box(16, 22, 56, 44, mid, 16),
      box(16, 22, 56, 15, light, 12),
      box(26, 22, 4, 44, colour, 0),
      box(58, 22, 4, 44, colour, 0),
    ].join(''),
  // The nested rows make a grid of 5 by 6 cells: the outer one supplies x from 33 to 55, the inner
  // one y from 28 to 60.
  catalyst: (colour: string) =>
    [
      line('M4 44 H84', dark, 10),
      area('M14 39 L28 22 H60 L74 39 V49 L60 66 H28 L14 49 Z', mid),
      box(28, 22, 32, 44, colour, 2),
      row(5, (x) => row(6, (y) => circle(33 + 5.5 * x, 28 + 6.4 * y, 1.7, '#ffffffaa'))),
      box(66, 26, 6, 14, ink),
    ].join(''),
  bolt: (colour: string) =>
    turned(
      35,
      area('M30 8 H58 L64 17 L58 26 H30 L24 17 Z', dark),
      box(30, 26, 28, 5, colour),
      box(36, 31, 16, 46, mid, 2),
      row(8, (n) => line(`M36 ${38 + 5 * n} L52 ${35 + 5 * n}`, dark, 1.8)),
    ),
  // The segments are 30 degrees apart, but each is only about 16 degrees wide at its outer edge,
  // so the ink disc shows between them as grooves.
  clutch: (colour: string) =>
    [
      circle(44, 44, 38, ink),
      around(12, area('M39 8.5 A36 36 0 0 1 49 8.5 L48 23 A22 22 0 0 0 40 23 Z', colour)),
      circle(44, 44, 20, mid),
      around(4, box(39, 27, 10, 6, ink, 2)),
      circle(44, 44, 8, ink),
      around(10, box(43, 37.5, 2, 4, light, 0)),
      circle(44, 44, 4.5, '#ffffff'),
    ].join(''),
  // The teeth reach from 39 to 25 units from the middle. The disc of radius 32 is drawn over them
  // and hides their inner 7 units, so no gap shows at their roots.
  gear: (colour: string) =>
    [
      around(14, box(40, 5, 8, 14, dark, 1.5)),
      circle(44, 44, 32, dark),
      circle(44, 44, 27, light),
      circle(44, 44, 18, colour),
      around(4, circle(44, 31, 3, '#ffffff')),
      circle(44, 44, 7, ink),
    ].join(''),
  // The ribs shorten as the boots narrow: 22, 18.8 and 15.6 units. The right side mirrors the
  // left, with x values that add up to 88.
  driveShaft: (colour: string) =>
    turned(
      -28,
      line('M2 44 H86', mid, 7),
      area('M12 30 L30 37 V51 L12 58 Z', ink),
      area('M76 30 L58 37 V51 L76 58 Z', ink),
      row(3, (n) => line(`M${16 + 5 * n} ${33 + 1.6 * n} V${55 - 1.6 * n}`, colour, 2)),
      row(3, (n) => line(`M${72 - 5 * n} ${33 + 1.6 * n} V${55 - 1.6 * n}`, colour, 2)),
      box(2, 31, 10, 26, dark, 3),
      box(76, 31, 10, 26, dark, 3),
    ),
  // The second M lifts the pen, so the plus sign is a single path of two strokes. The signs keep
  // fixed colours whatever the brand.
  battery: (colour: string) =>
    [
      box(16, 13, 14, 10, dark),
      box(58, 13, 14, 10, dark),
      box(8, 21, 72, 52, ink, 5),
      box(8, 21, 72, 12, colour, 4),
      box(14, 40, 60, 26, '#ffffff', 2),
      line('M24 53 H34 M29 48 V58', '#d64545', 3.5),
      line('M55 53 H65', ink, 3.5),
    ].join(''),
  motor: (colour: string) =>
    [
      box(30, 10, 40, 18, mid, 8),
      box(20, 26, 60, 42, light, 10),
      row(4, (n) => box(36 + 9 * n, 26, 3.5, 42, mid, 0)),
      box(18, 26, 12, 42, colour, 4),
      box(8, 38, 10, 18, dark),
      row(3, (n) => line(`M9 ${42 + 5 * n} H17`, ink, 1.5)),
      circle(73, 19, 4, ink),
    ].join(''),
  coil: (colour: string) =>
    turned(
      20,
      box(24, 6, 40, 22, ink, 5),
      box(62, 10, 14, 12, colour, 3),
      box(37, 28, 14, 28, dark, 2),
      box(34, 54, 20, 26, ink, 5),
      row(3, (n) => box(34, 60 + 6 * n, 20, 2, '#ffffff44', 0)),
    ),
  switch: (colour: string) =>
    [
      box(10, 14, 68, 60, ink, 10),
      box(17, 21, 25, 46, mid, 5),
      box(46, 21, 25, 46, mid, 5),
      box(17, 21, 25, 21, light, 5),
      box(46, 44, 25, 23, light, 5),
      line('M25 33 L29.5 28 L34 33', colour, 3),
      line('M54 54 L58.5 59 L63 54', colour, 3),
    ].join(''),
  // The pins start at y 62 and the case ends at 64, so the case, drawn later, hides their tops.
  relay: (colour: string) =>
    [
      row(4, (n) => box(20 + 14 * n, 62, 6, 18, mid, 1)),
      box(14, 10, 60, 54, ink, 4),
      box(14, 10, 60, 12, colour, 4),
      line('M26 46 H38 L50 36 M50 46 H62', '#ffffff', 2.5),
      circle(38, 46, 2.5, '#ffffff'),
      circle(50, 46, 2.5, '#ffffff'),
    ].join(''),
  horn: (colour: string) =>
    [
      box(38, 4, 12, 18, dark),
      circle(44, 48, 34, ink),
      circle(44, 48, 29, colour),
      ring(44, 48, 21, '#ffffff55', 2),
      ring(44, 48, 14, '#ffffff55', 2),
      circle(44, 48, 7, ink),
      area('M60 58 L86 70 L72 86 L54 68 Z', ink),
    ].join(''),
  headlight: (colour: string) =>
    [
      area('M6 34 Q30 14 74 20 Q84 22 82 36 Q78 62 48 68 Q12 72 6 34 Z', ink),
      area('M11 36 Q32 20 72 25 Q78 26 77 35 Q73 57 48 62 Q18 66 11 36 Z', light),
      circle(54, 42, 15, mid),
      circle(54, 42, 11, '#ffffff'),
      circle(54, 42, 5, colour),
      circle(28, 43, 9, mid),
      circle(28, 43, 6, '#ffffff'),
    ].join(''),
  tailLight: (colour: string) =>
    [
      area('M24 6 H62 Q74 6 74 20 V62 Q74 82 54 82 H32 Q22 82 20 70 L16 22 Q16 6 24 6 Z', ink),
      area('M26 11 H62 Q69 12 69 22 V34 H21 L20 20 Q20 12 26 11 Z', '#d64545'),
      area('M21 37 H69 V52 H23 Z', '#f2a541'),
      area('M23 55 H69 V62 Q69 77 54 77 H34 Q26 77 25 70 Z', light),
      line('M30 17 H58', colour, 2.5),
    ].join(''),
  // The circle and the neck have the same fill and no outline, so they merge into one glass.
  bulb: (colour: string) =>
    [
      circle(44, 32, 26, '#fdf1cf'),
      area('M28 50 H60 L56 62 H32 Z', '#fdf1cf'),
      line('M36 60 L35 36 L41 42 L44 34 L47 42 L53 36 L52 60', '#e0972b', 2.5),
      box(30, 60, 28, 9, colour),
      box(32, 69, 24, 8, dark),
      box(39, 77, 10, 6, ink),
    ].join(''),
  bumper: (colour: string) =>
    [
      area('M4 30 Q44 16 84 30 L80 62 Q44 74 8 62 Z', colour),
      area('M22 46 Q44 41 66 46 L62 60 Q44 64 26 60 Z', ink),
      row(3, (n) => line(`M27 ${50 + 3.6 * n} H61`, mid, 1.2)),
      circle(14, 50, 4.5, '#ffffff'),
      circle(74, 50, 4.5, '#ffffff'),
      line('M8 34 Q44 22 80 34', '#ffffff66', 2.5),
    ].join(''),
  panel: (colour: string) =>
    [
      area('M10 40 L30 10 H72 Q78 10 78 16 V74 Q78 78 74 78 H22 Q10 78 10 62 Z', colour),
      area('M19 39 L34 16 H71 V39 Z', '#ffffffcc'),
      box(58, 46, 14, 5, ink),
      line('M14 60 H74', '#ffffff55', 2.5),
    ].join(''),
  mirror: (colour: string) =>
    [
      area('M60 62 L82 76 V82 H52 Z', ink),
      area('M8 30 Q12 12 44 12 Q78 12 78 36 Q78 64 50 68 Q6 72 8 30 Z', colour),
      area('M15 33 Q18 19 43 19 Q70 19 70 36 Q70 57 48 61 Q14 63 15 33 Z', light),
      line('M28 48 L46 26 M42 52 L56 34', '#ffffff', 4),
    ].join(''),
  windscreen: (colour: string) =>
    [
      area('M18 20 Q44 12 70 20 L84 64 Q44 78 4 64 Z', ink),
      area('M21 24 Q44 17 67 24 L79 61 Q44 73 9 61 Z', '#cfe3f3'),
      line('M26 54 L40 28 M40 58 L50 38', '#ffffff', 5),
      box(38, 17, 12, 7, colour, 3),
    ].join(''),
  lock: (colour: string) =>
    [
      box(6, 26, 60, 20, colour, 10),
      box(12, 31, 48, 6, '#ffffff44', 3),
      circle(68, 58, 16, dark),
      circle(68, 58, 12, light),
      box(66, 50, 4, 16, ink, 1),
      line('M16 46 V58 M54 46 V52', ink, 5),
    ].join(''),
  seat: (colour: string) =>
    [
      box(20, 3, 18, 13, ink, 5),
      area('M18 18 Q30 12 40 18 L48 54 H26 Z', colour),
      area('M24 54 H66 Q76 54 76 62 Q76 70 66 70 H30 Q24 70 24 54 Z', colour),
      line('M29 24 L36 50', '#ffffff66', 3),
      line('M36 62 H66', '#ffffff66', 3),
      box(26, 72, 44, 8, ink, 2),
    ].join(''),
  // The marks stand every 40 degrees from -120 to 120, which leaves the bottom free for the
  // coloured label. The helper around would spread them over the full circle, and about 44 44
  // instead of this dial's middle at 44 46.
  gauge: (colour: string) =>
    [
      circle(44, 46, 38, ink),
      circle(44, 46, 33, '#ffffff'),
      ...[-120, -80, -40, 0, 40, 80, 120].map(
        (degrees) => `<g transform="rotate(${degrees} 44 46)">${box(42.5, 16, 3, 8, dark, 1)}</g>`,
      ),
      line('M44 46 L62 30', '#d64545', 4),
      circle(44, 46, 6, ink),
      box(32, 62, 24, 9, colour),
    ].join(''),
  oilCan: (colour: string) =>
    [
      box(22, 4, 18, 10, ink),
      area(
        'M18 14 H48 L70 30 Q74 33 74 40 V78 Q74 84 68 84 H20 Q14 84 14 78 V20 Q14 14 18 14 Z',
        colour,
      ),
      area('M52 26 L64 35 V50 Q58 50 56 44 Z', '#ffffff'),
      box(20, 50, 48, 26, '#ffffff', 3),
      area('M44 54 Q52 64 44 71 Q36 64 44 54 Z', colour),
    ].join(''),
  sprayCan: (colour: string) =>
    [
      box(38, 4, 12, 10, ink),
      area('M30 14 H58 L62 26 H26 Z', mid),
      box(24, 25, 40, 58, colour, 5),
      box(24, 38, 40, 26, '#ffffff', 0),
      line('M33 47 H55 M33 55 H48', mid, 3),
      line('M34 8 L20 4 M34 10 H18', mid, 2),
    ].join(''),
  mat: (colour: string) =>
    [
      area('M14 10 H60 L76 28 V72 Q76 80 68 80 H20 Q12 80 12 72 V14 Q12 10 14 10 Z', ink),
      area('M19 16 H57 L70 31 V70 Q70 74 66 74 H22 Q18 74 18 70 Z', colour),
      row(6, (n) => line(`M26 ${28 + 8 * n} H60`, '#ffffff66', 2.5)),
    ].join(''),
  // The 24 tread blocks are 15 degrees apart and lie from 35 to 40 units from the middle, just
  // inside the edge of the tyre.
  wheel: (colour: string) =>
    [
      circle(44, 44, 40, ink),
      around(24, box(42.5, 4, 3, 5, dark, 1)),
      circle(44, 44, 27, light),
      around(5, area('M40 40 L37 19 H51 L48 40 Z', mid)),
      circle(44, 44, 9, colour),
      circle(44, 44, 3.5, '#ffffff'),
    ].join(''),
  spanner: (colour: string) =>
    turned(
      40,
      box(38, 22, 12, 50, colour, 2),
      box(41, 28, 6, 36, '#ffffff44', 3),
      area('M30 4 V17 Q30 28 44 28 Q58 28 58 17 V4 L50 8 V16 H38 V8 Z', dark),
      circle(44, 76, 11, dark),
      circle(44, 76, 5.5, '#ffffff'),
    ),
} satisfies Record<string, (colour: string) => string>;

/**
 * The table is checked with satisfies, which keeps its exact keys, so this is a union of the names
 * and not just string. A new entry in the table joins it without further work.
 */
export type PartDrawing = keyof typeof DRAWINGS;

/**
 * Only the table's own keys count. With the in operator, inherited names such as "toString" would
 * pass as drawings.
 */
export const isPartDrawing = (name: string): name is PartDrawing => Object.hasOwn(DRAWINGS, name);

/**
 * The type is the only check here: a name without an entry would throw when called. Text from
 * outside must go through isPartDrawing first.
 */
export const drawPart = (name: PartDrawing, colour: string) => DRAWINGS[name](colour);
