/*
 * Supplies the styles for rendering the CMS pages' HTML, by tag and by class. The tag styles begin
 * with general rules, over which the entry for the page's slug is spread. That replaces a tag's
 * whole style and does not merge it: on `about`, `ul` loses the general `paddingLeft` of 20 and
 * gets 10. A slug without an entry adds nothing. The class styles are the same for every page and
 * vary only with the width.
 */
import type { MixedStyleRecord } from 'react-native-render-html';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';

/** The class of the rows that `putHalvesInRows` adds. */
export const ROW_CLASS = 'row';
/**
 * Blocks of this class are 49% wide: two fill 98% of a row, `space-between` leaves the other 2% as
 * the gap, and a third block wraps to the next line.
 */
export const HALF_BLOCK_CLASS = 'bee-block-2';

/**
 * The bold look comes from the font family, so the weight is set back to normal; otherwise the
 * renderer's default bold for headings would be applied as well.
 */
const HEADING = { fontFamily: fonts.bold, fontWeight: 'normal', color: colors.PRIMARY } as const;
/**
 * Spread it first: `name` then sets its own top and bottom margins, and only its sides stay at 0.
 */
const NO_SPACE = { margin: 0, padding: 0 } as const;
const ROW_LINE = { borderBottomWidth: 1, borderColor: colors.INPUT_BORDER } as const;

/** Styles that only single pages need, by their slug. */
const PAGE_STYLES: Record<string, MixedStyleRecord | undefined> = {
  about: {
    ul: { marginLeft: -10, marginBottom: 10, paddingLeft: 10, listStyleType: 'none' },
    li: { flexDirection: 'row' },
    tr: { flexDirection: 'row' },
  },
  investor_relations: {
    li: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginLeft: 10 },
  },
  carcareandlove: { p: { marginTop: 0, marginBottom: 0 } },
};

/** `width` is the space for the page's text. */
export const getTagStyles = (slug: string, width: number): MixedStyleRecord => ({
  h1: { ...HEADING, marginBottom: 10 },
  h2: HEADING,
  h3: HEADING,
  h4: HEADING,
  p: { marginTop: 10, marginBottom: 10 },
  ul: { marginBottom: 10, paddingLeft: 20 },
  ol: { marginBottom: 10, paddingLeft: 30 },
  dl: { marginBottom: 10 },
  li: { marginLeft: 10 },
  img: { maxWidth: width, maxHeight: 160 },
  blockquote: { marginLeft: 0, marginRight: 0 },
  tr: { ...ROW_LINE, flexDirection: 'row', backgroundColor: '#fff' },
  td: { padding: 5 },
  th: { padding: 5, fontFamily: fonts.bold, fontWeight: 'normal' },
  ...PAGE_STYLES[slug],
});

/** The classes of the site's own markup. */
export const getClassStyles = (width: number): MixedStyleRecord => ({
  icons_block: NO_SPACE,
  image_block: { marginBottom: -25 },
  title: { ...HEADING, marginBottom: 7, fontSize: 35, lineHeight: 30 },
  text: { ...NO_SPACE, borderWidth: 0, fontSize: 16, lineHeight: 24, color: colors.GREY },
  name: {
    ...NO_SPACE,
    marginTop: 3,
    marginBottom: 8,
    fontSize: 18,
    fontFamily: fonts.bold,
    color: '#333',
  },
  description: { fontSize: 12, lineHeight: 16, color: colors.GREY },
  image: { minWidth: 84, marginRight: 25 },
  'bee-center': { width, maxHeight: width + 30 },
  'bee-block-1': { width: '100%', flexDirection: 'column', flexGrow: 1, marginVertical: 5 },
  [HALF_BLOCK_CLASS]: { width: '49%', marginVertical: 5 },
  [ROW_CLASS]: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
