import { type StyleProp, type ViewStyle } from 'react-native';
import { parse, SvgAst, type JsxAST } from 'react-native-svg';

interface SvgDrawingProps {
  svg?: string;
  width: number | string;
  height: number | string;
  /** Replaces the colours of all shapes and lines. */
  fill?: string;
  style?: StyleProp<ViewStyle>;
}

const paintAttribute = /\b(fill|stroke)="(?!none")[^"]*"/g;

// Lists render the same few icons repeatedly, so each is parsed once per colour.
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

/** Renders an SVG text. A missing or broken text renders nothing. */
export function SvgDrawing({ svg, width, height, fill, style }: SvgDrawingProps) {
  const drawing = svg ? parseCached(svg, fill) : null;
  return drawing && <SvgAst ast={drawing} override={{ width, height, style }} />;
}
