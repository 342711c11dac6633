import type { HtmlContentProps } from './HtmlContent';
import { lazyComponent } from './lazyComponent';
import { Text } from './Text';

const HtmlContent = lazyComponent(async () => (await import('./HtmlContent')).HtmlContent);

/** A text of the server that may hold simple markup. Most hold none, and wait for no renderer. */
export function HtmlText({ html, style, ...props }: HtmlContentProps) {
  const fullStyle = { fontSize: 14, lineHeight: 20, ...style };
  if (!/[<&]/.test(html)) return <Text style={fullStyle}>{html}</Text>;
  return <HtmlContent html={html} style={fullStyle} {...props} />;
}
