/** What the editors' tool leaves in single pages that only a browser makes sense of. */
const CLEAN_UPS: Record<string, ((html: string) => string) | undefined> = {
  anti_corruption_policy: (html) => html.replace(/(<\/?)figure\b/g, '$1div'),
  seller_terms: (html) => html.replaceAll('<p>&nbsp;</p>', ''),
};

export const cleanPage = (slug: string, html: string): string => CLEAN_UPS[slug]?.(html) ?? html;
