/*
 * Draws a phone with a part on its screen, a map pin with a dotted line below it, and a truck that
 * carries the same part. The box is 320 by 300 units, and all shapes but the two discs use its
 * coordinates directly. The discs are moved and scaled by groups, 1.15 on the phone and 0.9 on the
 * truck.
 */
import { Circle, G, Path, Rect, Svg } from 'react-native-svg';
import { colors } from '@/ui/colors';
import { BrakeDisc } from './BrakeDisc';

/**
 * The wheel's lowest point is 262 + 17 = 279, which is also the top of the road: a line at 281
 * that is 4 thick. A change to the radius or the centre would lift the truck off the road or sink
 * it.
 */
function Wheel({ x }: { x: number }) {
  return (
    <>
      <Circle cx={x} cy={262} r={17} fill={colors.PRIMARY} />
      <Circle cx={x} cy={262} r={12.5} fill={colors.MENU_ICON} />
      <Circle cx={x} cy={262} r={5} fill={colors.PRIMARY} />
    </>
  );
}

/** A part that is found with the phone, and then comes by truck. */
export function DeliveryPicture() {
  // The truck's box starts at x 112 and the phone ends at 170, so the phone has to come first to
  // stay behind the truck. In the line under the pin, dashes of 1 with round caps look like dots;
  // they repeat every 12 units, which gives four over its length of 38.
  return (
    <Svg width="100%" height="100%" viewBox="0 0 320 300">
      <Rect x={34} y={8} width={136} height={262} rx={16} fill={colors.MAIN_ACTION} />
      <Rect x={42} y={18} width={120} height={242} rx={9} fill="#fff" />
      <Rect
        x={52}
        y={32}
        width={100}
        height={24}
        rx={12}
        fill={colors.FILTER_SELECTED_SECTION_BACKGROUND}
      />
      <Circle cx={65} cy={43} r={5} fill="none" stroke={colors.PRIMARY} strokeWidth={3} />
      <Path d="M69 47 73 51" stroke={colors.PRIMARY} strokeWidth={3} strokeLinecap="round" />
      <G transform="translate(102 106) scale(1.15)">
        <BrakeDisc />
      </G>
      <Path
        d="M82 44H124M58 156H134M58 170H108"
        stroke={colors.MENU_ICON}
        strokeWidth={5}
        strokeLinecap="round"
      />

      <Path
        d="M236 40C218 40 204 54 204 71 204 94 236 122 236 122S268 94 268 71C268 54 254 40 236 40Z"
        fill={colors.MAIN_ACTION}
      />
      <Circle cx={236} cy={71} r={13} fill={colors.PRIMARY} />
      <Path
        d="M236 134V172"
        stroke="#fff"
        strokeWidth={4}
        strokeDasharray="1 11"
        strokeLinecap="round"
      />

      <G stroke={colors.PRIMARY} strokeWidth={4} strokeLinejoin="round">
        <Path d="M228 206H262L286 232V254C286 258 284 260 280 260H228Z" fill={colors.MAIN_ACTION} />
        <Rect x={112} y={184} width={116} height={76} rx={6} fill="#fff" />
      </G>
      <Path d="M238 216H258L272 232H238Z" fill={colors.PRIMARY} />
      <G transform="translate(170 220) scale(0.9)">
        <BrakeDisc />
      </G>
      <Path
        d="M20 281H300"
        stroke={colors.MAIN_ACTION}
        strokeWidth={4}
        strokeLinecap="round"
        opacity={0.5}
      />
      <Wheel x={144} />
      <Wheel x={256} />
    </Svg>
  );
}
