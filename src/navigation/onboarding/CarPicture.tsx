/*
 * Draws a picture in a box of 320 by 300 units that scales to the space its parent gives it. Three
 * white bubbles at the top each hold a part, which is drawn around its own 0, 0 and moved into
 * place. The car's body uses the coordinates of the whole picture instead. Paint order matters:
 * the shadow comes first, then the body with its windows and lights, and the wheels last, over the
 * body's lower edge.
 */
import type { ReactNode } from 'react';
import { Circle, Ellipse, G, Path, Rect, Svg } from 'react-native-svg';
import { colors } from '@/ui/colors';
import { BrakeDisc } from './BrakeDisc';

/**
 * Five spokes, 360 / 5 = 72 degrees apart.
 */
const SPOKES = [0, 72, 144, 216, 288];

/**
 * Drawn upright and tilted as a whole, which keeps the coordinates symmetric. The rod and the
 * cylinder come first so that the coils run across them. The end rings reach 28 + 4.5 + 1.75 =
 * 34.25 from the centre, or about 39.4 after the bubble's scale of 1.15, which still fits its
 * radius of 44.
 */
function ShockAbsorber() {
  return (
    <G transform="rotate(25)">
      <Path d="M0 -26V26" stroke={colors.PRIMARY} strokeWidth={5} />
      <Rect x={-6} y={-2} width={12} height={22} rx={3} fill={colors.PRIMARY} />
      <Path
        d="M-11 -16 11 -11M-11 -8 11 -3M-11 0 11 5M-11 8 11 13"
        stroke={colors.MAIN_ACTION}
        strokeWidth={5}
        strokeLinecap="round"
      />
      <Path
        d="M-13 -19H13M-13 17H13"
        stroke={colors.PRIMARY}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Circle cy={-28} r={4.5} fill="#fff" stroke={colors.PRIMARY} strokeWidth={3.5} />
      <Circle cy={28} r={4.5} fill="#fff" stroke={colors.PRIMARY} strokeWidth={3.5} />
    </G>
  );
}

/**
 * The group's stroke applies to every shape that doesn't set its own, so the grey thread has to
 * switch it off. The wide middle piece spans y -5 to 4 and comes after the insulator and the
 * thread, hiding the seam between them.
 */
function SparkPlug() {
  return (
    <G transform="rotate(-25)" stroke={colors.PRIMARY} strokeWidth={2.5} strokeLinejoin="round">
      <Rect x={-2.5} y={-30} width={5} height={7} rx={1} fill={colors.PRIMARY} />
      <Path d="M-5 -24H5L7 -4H-7Z" fill="#fff" />
      <Path d="M-5 -17H5M-6 -11H6" strokeWidth={2} />
      <Path d="M-7 4H7V21H-7Z" fill={colors.MENU_ICON} stroke="none" />
      <Path d="M-7 8H7M-7 12.5H7M-7 17H7" strokeWidth={2} />
      <Rect x={-12} y={-5} width={24} height={9} rx={2} fill={colors.MAIN_ACTION} />
      <Path d="M0 21V25M7 20V29H-1" fill="none" />
    </G>
  );
}

/**
 * Children have to be centred on 0, 0, since they are moved and enlarged from that point. A disc
 * with a radius of 28 becomes 32.2 here and leaves a white margin within 44.
 */
function Bubble({ x, y, children }: { x: number; y: number; children: ReactNode }) {
  return (
    <G transform={`translate(${x} ${y})`}>
      <Circle r={44} fill="#fff" />
      <G transform="scale(1.15)">{children}</G>
    </G>
  );
}

/**
 * Only x varies: the centre is at y 262, where the body ends, and the tyre reaches down to 291,
 * into the shadow around 290. The hub is drawn after the spokes and covers their inner ends, which
 * start 3 from the centre.
 */
function Wheel({ x }: { x: number }) {
  return (
    <G transform={`translate(${x} 262)`}>
      <Circle r={29} fill={colors.PRIMARY} />
      <Circle r={17} fill="#fff" />
      {SPOKES.map((angle) => (
        <Path
          key={angle}
          d="M0 -3V-14"
          stroke={colors.MENU_ICON}
          strokeWidth={6}
          transform={`rotate(${angle})`}
        />
      ))}
      <Circle r={5} fill={colors.PRIMARY} />
    </G>
  );
}

/** A car, and above it some of the parts that it is made of. */
export function CarPicture() {
  return (
    <Svg width="100%" height="100%" viewBox="0 0 320 300">
      <Bubble x={56} y={76}>
        <BrakeDisc />
      </Bubble>
      <Bubble x={160} y={52}>
        <ShockAbsorber />
      </Bubble>
      <Bubble x={264} y={76}>
        <SparkPlug />
      </Bubble>

      <Ellipse cx={160} cy={290} rx={146} ry={6} fill={colors.PRIMARY} opacity={0.18} />
      <Path
        d="M26 262C21 262 18 259 18 254V216C18 204 24 198 34 194L60 158C66 149 74 145 85 145H162C174 145 182 148 191 156L229 188 276 197C292 200 302 210 302 226V252C302 258 298 262 292 262Z"
        fill="#fff"
      />
      <Path
        d="M18 236H302V252C302 258 298 262 292 262H26C21 262 18 259 18 254Z"
        fill={colors.MENU_ICON}
      />
      <Path
        d="M52 190 72 162C75 158 79 156 84 156H121V190ZM131 156H161C170 156 176 158 182 163L213 190H131Z"
        fill={colors.PRIMARY}
      />
      <Path
        d="M126 196V250M140 206H156"
        stroke={colors.MENU_ICON}
        strokeWidth={4}
        strokeLinecap="round"
      />
      <Path
        d="M280 208C292 210 299 216 301 226H284C278 226 276 222 277 217Z"
        fill={colors.MAIN_ACTION}
      />
      <Path d="M18 208H28C32 208 34 212 34 216V222H18Z" fill={colors.CART_TOTAL_BACKGROUND} />
      <Wheel x={80} />
      <Wheel x={240} />
    </Svg>
  );
}
