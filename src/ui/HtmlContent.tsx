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
  /** The text's style, where the markup sets no other. */
  style?: Pick<TextStyle, 'color' | 'fontFamily' | 'fontSize' | 'lineHeight' | 'textAlign'>;
  /** The width that pictures may take; the window's when not given. */
  contentWidth?: number;
  /** Called with the address of a pressed link in place of the app's link router. */
  onLinkPress?: (url: string) => void;
  /** Replaces the default styles of the tags that it names. */
  tagStyles?: MixedStyleRecord;
  classStyles?: MixedStyleRecord;
  /** Called with each element of the markup before it is drawn. */
  onElement?: DomVisitorCallbacks['onElement'];
  /** Renders iframes. Only for the shop's own texts: those of sellers could embed any page. */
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

/** Renders HTML with native views, so that no script in it runs. */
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
