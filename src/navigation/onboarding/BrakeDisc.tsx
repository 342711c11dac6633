/*
 * Draws the disc from layered shapes, later ones covering earlier ones. It returns a fragment
 * without an `Svg`, so the caller has to supply one and a group that moves and scales it.
 */
import { Circle, Path } from 'react-native-svg';
import { colors } from '@/ui/colors';

/**
 * Degrees around the centre. Each hole is drawn at y -20 and then rotated, so 90 moves it to the
 * point 20, 0.
 */
const HOLES = [30, 90, 150, 210, 270, 330];
/**
 * The bolts reach 7.5 + 1.5 = 9 from the centre, inside the white circle of 10.5.
 */
const BOLTS = [0, 72, 144, 216, 288];

/** A brake disc with its caliper, around the point 0, 0. The part that both pictures show. */
export function BrakeDisc() {
  return (
    <>
      <Circle r={28} fill={colors.MENU_ICON} />
      {HOLES.map((angle) => (
        <Circle key={angle} cy={-20} r={2.6} fill={colors.PRIMARY} transform={`rotate(${angle})`} />
      ))}
      <Circle r={13} fill={colors.PRIMARY} />
      <Circle r={10.5} fill="#fff" />
      {BOLTS.map((angle) => (
        <Circle
          key={angle}
          cy={-7.5}
          r={1.5}
          fill={colors.PRIMARY}
          transform={`rotate(${angle})`}
        />
      ))}
      <Circle r={3} fill={colors.PRIMARY} />
      <Path
        d="M14 -27A30.4 30.4 0 0 1 30 5L17 3A17 17 0 0 0 8 -15Z"
        fill={colors.MAIN_ACTION}
        stroke={colors.PRIMARY}
        strokeWidth={2.5}
        strokeLinejoin="round"
      />
    </>
  );
}
