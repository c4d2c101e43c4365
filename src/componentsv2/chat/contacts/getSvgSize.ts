interface Size {
  width?: number;
  height?: number;
}

const attributePattern = /([\w:-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;

/**
 * Returns the requested size. Missing values come from the page's first SVG. The height shrinks
 * with the width, but does not grow with it.
 */
export function getSvgSize(page: string, requested: Size): Required<Size> {
  const [tag = ''] = /<svg\b[^>]*>/i.exec(page) ?? [];
  const values = new Map(
    [...tag.matchAll(attributePattern)].map(([, name = '', doubleQuoted, singleQuoted]) => [
      name.toLowerCase(),
      doubleQuoted ?? singleQuoted ?? '',
    ]),
  );
  const [, , boxWidth, boxHeight] = (values.get('viewbox') ?? '').split(' ').map(Number);
  const own = {
    width: Number.parseFloat(values.get('width') ?? '') || boxWidth || 100,
    height: Number.parseFloat(values.get('height') ?? '') || boxHeight || 100,
  };
  const width = requested.width ?? own.width;
  const height = requested.height ?? own.height * Math.min(width / own.width, 1);
  return { width: Math.trunc(width), height: Math.trunc(height) };
}
