import type { ReactNode } from 'react';
import { Circle, Ellipse, G, Path, Rect } from 'react-native-svg';
import brandMarks from '@/assets/brandMarks.json';
import lettering from '@/assets/lettering.json';
import pictograms from '@/assets/pictograms.json';
import { colors } from './colors';

export interface IconDrawing {
  svg: ReactNode;
  /** The drawing's own coordinates: min-x, min-y, width, height. */
  viewBox: string;
}

/** The app's own mark: a hexagonal nut with a T. It fills a square of 100. */
function NutMark({ ring = colors.MAIN_ACTION, letter = '#fff' }) {
  return (
    <>
      <Path
        d="M50 6 88 28V72L50 94 12 72V28Z"
        fill="none"
        stroke={ring}
        strokeWidth={10}
        strokeLinejoin="round"
      />
      <Path d="M29 33H71V46H57V73H43V46H29Z" fill={letter} />
    </>
  );
}

interface LetteringProps {
  text: keyof typeof lettering;
  x: number;
  /** The position of the baseline. */
  y: number;
  size: number;
  fill: string;
}

/** A word outlined from the app's typeface, so that a logo never waits for a font. */
function Lettering({ text, x, y, size, fill }: LetteringProps) {
  return (
    <Path d={lettering[text]} fill={fill} transform={`translate(${x} ${y}) scale(${size / 100})`} />
  );
}

/** A company's mark beside its name. */
function paymentLogo(mark: ReactNode, name: LetteringProps): IconDrawing {
  const svg = (
    <>
      {mark}
      <Lettering {...name} />
    </>
  );
  return { svg, viewBox: '0 0 100 60' };
}

/** Where the dark blue letters begin in the mark's path. The light blue letters "tm" come before them. */
const PAYTM_BLUE_PART = brandMarks.paytm.indexOf('M.232');

/** Icons that need more than a plain path of `pictograms.json`: mostly logos, which keep their colours. */
export const iconDrawings = {
  logo: {
    viewBox: '0 0 88 32.4',
    svg: (
      <>
        <G transform="translate(-2 1.2) scale(0.3)">
          <NutMark />
        </G>
        <Lettering text="tarvel" x={30.5} y={23} size={19} fill="#fff" />
      </>
    ),
  },
  'logo-small': {
    viewBox: '0 0 51 10',
    svg: (
      <>
        <G transform="translate(0 -0.5) scale(0.11)">
          <NutMark />
        </G>
        <Lettering text="tarvel" x={13} y={9} size={11.5} fill="#fff" />
      </>
    ),
  },
  'fulfilled-tarvel': {
    viewBox: '0 0 106 24',
    svg: (
      <>
        <Rect width={106} height={24} rx={4} fill={colors.PRIMARY} />
        <G transform="translate(3 2) scale(0.2)">
          <NutMark />
        </G>
        <Lettering text="fulfilledBy" x={26} y={15.5} size={8} fill="#fff" />
        <Lettering text="tarvel" x={71} y={15.5} size={10} fill={colors.MAIN_ACTION} />
      </>
    ),
  },
  car: {
    // A car from its side, in outline as the icons beside it are.
    viewBox: '0 0 24 24',
    svg: (
      <Path
        fillRule="evenodd"
        d="M3 17H1V12.5A2.5 2.5 0 0 1 3.5 10L6.5 5.5H15.5L19.5 10H20.5A2.5 2.5 0 0 1 23 12.5V17H21A3 3 0 0 1 15 17H9A3 3 0 0 1 3 17ZM3 15H3.76A3 3 0 0 1 8.24 15H15.76A3 3 0 0 1 20.24 15H21V12.5A.5 .5 0 0 0 20.5 12H3.5A.5 .5 0 0 0 3 12.5ZM7.57 7.5 5.9 10H10V7.5ZM12 7.5V10H16.82L14.6 7.5ZM6 15.5A1.5 1.5 0 1 0 6 18.5 1.5 1.5 0 1 0 6 15.5ZM18 15.5A1.5 1.5 0 1 0 18 18.5 1.5 1.5 0 1 0 18 15.5Z"
      />
    ),
  },
  coin: {
    viewBox: '0 0 16 16',
    svg: (
      <Path d="M8 1a7 7 0 1 0 0 14A7 7 0 0 0 8 1Zm0 1.4a5.6 5.6 0 1 1 0 11.2A5.6 5.6 0 0 1 8 2.4ZM5 5v1.6h2.2V11.2h1.6V6.6H11V5Z" />
    ),
  },
  marker: {
    // The foot of the pole, which marks the place on the map, stands at 11, 37.
    viewBox: '0 0 60 60',
    svg: (
      <>
        <Ellipse cx={11} cy={37} rx={5} ry={2} fill={`${colors.PRIMARY}75`} />
        <Path d="M13 6H40L34 13.5 40 21H13Z" fill={colors.MAIN_ACTION} />
        <Path d="M11 5V37" stroke={colors.PRIMARY} strokeWidth={4} strokeLinecap="round" />
      </>
    ),
  },
  'marker-drag': {
    viewBox: '0 0 60 60',
    svg: (
      <>
        <Ellipse cx={11} cy={37} rx={3} ry={1.5} fill={`${colors.PRIMARY}75`} />
        <Path d="M13 2H40L34 9.5 40 17H13Z" fill={colors.MAIN_ACTION} />
        <Path d="M11 2V30" stroke={colors.PRIMARY} strokeWidth={4} strokeLinecap="round" />
      </>
    ),
  },
  verified: {
    viewBox: '0 0 24 24',
    svg: <Path d={pictograms.verified} fill={colors.ALERT_SUCCESS} />,
  },
  sales_ready_for_pickup: {
    // Drawn in outline: callers give a stroke and no fill.
    viewBox: '0 0 24 24',
    svg: (
      <Path
        d="M4 10V20H20V10M3 10 5 4H19L21 10A3 3 0 0 1 15 10 3 3 0 0 1 9 10 3 3 0 0 1 3 10ZM10 20V15H14V20"
        strokeWidth={1.8}
        strokeLinejoin="round"
      />
    ),
  },
  'google-logo': {
    viewBox: '0 0 24 24',
    svg: (
      <>
        <Path
          d="M22.56 12.25c0-.78-.07-1.53-.2-2.25H12v4.26h5.92a5.06 5.06 0 0 1-2.2 3.32v2.77h3.57c2.08-1.92 3.27-4.74 3.27-8.1Z"
          fill="#4285F4"
        />
        <Path
          d="M12 23c2.97 0 5.46-.98 7.28-2.66l-3.57-2.77c-.98.66-2.23 1.06-3.71 1.06-2.86 0-5.29-1.93-6.16-4.53H2.18v2.84A11 11 0 0 0 12 23Z"
          fill="#34A853"
        />
        <Path
          d="M5.84 14.1a6.6 6.6 0 0 1 0-4.2V7.07H2.18a11 11 0 0 0 0 9.86l3.66-2.84Z"
          fill="#FBBC05"
        />
        <Path
          d="M12 5.38c1.62 0 3.06.56 4.21 1.64l3.15-3.15A10.6 10.6 0 0 0 12 1 11 11 0 0 0 2.18 7.07l3.66 2.84C6.71 7.3 9.14 5.38 12 5.38Z"
          fill="#EA4335"
        />
      </>
    ),
  },
  'facebook-logo': {
    viewBox: '0 0 24 24',
    svg: (
      <>
        <Circle cx={12} cy={12} r={11} fill="#fff" />
        <Path d={brandMarks.facebook} fill="#0866FF" />
      </>
    ),
  },
  'apple-logo': { viewBox: '0 0 24 24', svg: <Path d={brandMarks.apple} fill="#000" /> },
  'paytm-slim': {
    viewBox: '0 0 100 60',
    svg: (
      <G transform="translate(14 0) scale(3)">
        <Path d={brandMarks.paytm.slice(PAYTM_BLUE_PART)} fill="#20336B" />
        <Path d={brandMarks.paytm.slice(0, PAYTM_BLUE_PART)} fill="#00BAF2" />
      </G>
    ),
  },
  'razorpay-slim': paymentLogo(
    <G transform="translate(4 26) scale(0.85)">
      <Path d={brandMarks.razorpay} fill="#3395FF" />
    </G>,
    { text: 'razorpay', x: 27, y: 42, size: 15.5, fill: '#0C2451' },
  ),
  'bank-icici-slim': paymentLogo(
    <G transform="translate(3 25) scale(0.9)">
      <Path d={brandMarks.icici} fill="#AE282E" />
    </G>,
    { text: 'iciciBank', x: 28, y: 41, size: 14, fill: '#AE282E' },
  ),
  'bank-transfer-slim': paymentLogo(
    <G transform="translate(0 25)">
      <Path d={pictograms['bank-transfer-slim']} fill={colors.PRIMARY} />
    </G>,
    { text: 'bankTransfer', x: 26, y: 41, size: 11.2, fill: colors.PRIMARY },
  ),
  'bank-tarvel-wallet': paymentLogo(
    <G transform="translate(4 24) scale(0.26)">
      <NutMark letter={colors.PRIMARY} />
    </G>,
    { text: 'wallet', x: 36, y: 43, size: 18, fill: colors.PRIMARY },
  ),
} satisfies Record<string, IconDrawing>;
