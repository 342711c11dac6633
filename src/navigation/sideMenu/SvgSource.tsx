import { parse, SvgAst } from 'react-native-svg';
import { colors } from '@/ui/colors';

function parseDrawing(source: string) {
  try {
    return parse(source);
  } catch {
    return null;
  }
}

/** An icon from the source text of an SVG. Renders nothing if the text is invalid. */
export function SvgSource({ source }: { source: string }) {
  const drawing = parseDrawing(source);
  const fill = drawing?.props.fill ?? colors.MENU_ICON;
  return <SvgAst ast={drawing} override={{ width: 24, height: 24, fill }} />;
}
