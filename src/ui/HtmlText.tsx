import type { HtmlContentProps } from './HtmlContent';
import { lazyComponent } from './lazyComponent';
import { Text } from './Text';

const HtmlContent = lazyComponent(async () => (await import('./HtmlContent')).HtmlContent);

/** A text from the shop that may contain HTML. Plain text doesn't wait for the HTML renderer to load. */
export function HtmlText({ html, style, ...props }: HtmlContentProps) {
  const fullStyle = { fontSize: 14, lineHeight: 20, ...style };
  if (!/[<&]/.test(html)) return <Text style={fullStyle}>{html}</Text>;
  return <HtmlContent html={html} style={fullStyle} {...props} />;
}
