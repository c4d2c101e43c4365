import { type StyleProp, type ViewStyle } from 'react-native';
import { parse, SvgAst, type JsxAST } from 'react-native-svg';

interface SvgDrawingProps {
  /** A whole SVG document. */
  svg?: string;
  width: number | string;
  height: number | string;
  /** Paints every shape and line in this colour instead of their own. */
  fill?: string;
  style?: StyleProp<ViewStyle>;
}

const paintAttribute = /\b(fill|stroke)="(?!none")[^"]*"/g;

// Lists draw the same few icons over and over: each is read once for each colour.
const drawings = new Map<string, JsxAST | null>();

function parseCached(svg: string, fill = ''): JsxAST | null {
  const key = fill + svg;
  let drawing = drawings.get(key);
  if (drawing === undefined) {
    try {
      drawing = parse(
        fill ? svg.replace(paintAttribute, (_, attribute) => `${attribute}="${fill}"`) : svg,
      );
    } catch {
      drawing = null;
    }
    drawings.set(key, drawing);
  }
  return drawing;
}

/** Draws an SVG text, scaled into the given box. A text that is missing or broken draws nothing. */
export function SvgDrawing({ svg, width, height, fill, style }: SvgDrawingProps) {
  const drawing = svg ? parseCached(svg, fill) : null;
  return drawing && <SvgAst ast={drawing} override={{ width, height, style }} />;
}
