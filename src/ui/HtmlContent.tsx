import { use } from 'react';
import { useWindowDimensions, type TextStyle } from 'react-native';
import {
  defaultSystemFonts,
  RenderHTML,
  type DomVisitorCallbacks,
  type MixedStyleRecord,
  type RenderHTMLProps,
} from 'react-native-render-html';
import { WEBSITE_HOST } from '@/config/constants';
import { colors } from './colors';
import { fonts } from './fonts';
import { frameModels, frameRenderers, htmlRenderers } from './htmlRenderers';
import { LinkOpenerContext } from './LinkOpenerContext';

export interface HtmlContentProps {
  html: string;
  /** Of the text, as far as the markup sets nothing else. */
  style?: Pick<TextStyle, 'color' | 'fontFamily' | 'fontSize' | 'lineHeight' | 'textAlign'>;
  /** The width that pictures may take; the window's when not given. */
  contentWidth?: number;
  /** Called with the address of a pressed link in place of the app's link router. */
  onLinkPress?: (url: string) => void;
  /** The whole look of the tags that it names. */
  tagStyles?: MixedStyleRecord;
  classStyles?: MixedStyleRecord;
  /** Called with each element of the markup before it is drawn. */
  onElement?: DomVisitorCallbacks['onElement'];
  /** Shows the pages of the web that the text names as parts of it: only for the site's own texts. */
  hasFrames?: boolean;
}

const FONTS = [...defaultSystemFonts, ...Object.values(fonts)];
const BOLD = { fontFamily: fonts.bold, fontWeight: 'normal' } as const;
const TAG_STYLES: MixedStyleRecord = {
  a: { color: colors.PRIMARY, textDecorationColor: colors.PRIMARY },
  b: BOLD,
  strong: BOLD,
  h1: BOLD,
  h2: BOLD,
  h3: BOLD,
  h4: BOLD,
  th: BOLD,
  ul: { paddingLeft: 20 },
  ol: { paddingLeft: 20 },
  li: { paddingLeft: 10 },
  tr: { flexDirection: 'row' },
};
const LIST = { markerTextStyle: { color: colors.PRIMARY }, enableDynamicMarkerBoxWidth: true };
const FRAMES = ['iframe'];
const PICTURE = { enableExperimentalPercentWidth: true };
const UNSCALED: RenderHTMLProps['defaultTextProps'] = { allowFontScaling: false };

/** Draws markup with the platform's own views: nothing in it can run. */
export function HtmlContent({
  html,
  style,
  contentWidth,
  onLinkPress,
  tagStyles,
  classStyles,
  onElement,
  hasFrames = false,
}: HtmlContentProps) {
  const { width } = useWindowDimensions();
  const openLink = use(LinkOpenerContext);
  return (
    <RenderHTML
      // A link without a host leads to the website.
      source={{ html, baseUrl: WEBSITE_HOST }}
      contentWidth={contentWidth ?? width}
      baseStyle={{ fontFamily: fonts.regular, ...style }}
      emSize={14}
      systemFonts={FONTS}
      tagsStyles={{ ...TAG_STYLES, ...tagStyles }}
      classesStyles={classStyles}
      domVisitors={onElement && { onElement }}
      renderers={hasFrames ? frameRenderers : htmlRenderers}
      customHTMLElementModels={frameModels}
      ignoredDomTags={hasFrames ? undefined : FRAMES}
      defaultTextProps={UNSCALED}
      renderersProps={{
        a: { onPress: (_event, url) => (onLinkPress ?? openLink)(url) },
        img: PICTURE,
        ul: LIST,
        ol: LIST,
      }}
    />
  );
}
