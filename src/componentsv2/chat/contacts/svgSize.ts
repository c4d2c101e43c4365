interface Size {
  width?: number;
  height?: number;
}

const attribute = /([\w:-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;

/** As large as the first SVG of a page, or as wide as is asked for, in its shape but never higher. */
export function svgSize(page: string, wanted: Size): Required<Size> {
  const [tag = ''] = /<svg\b[^>]*>/i.exec(page) ?? [];
  const values = new Map(
    [...tag.matchAll(attribute)].map(([, name = '', one, other]) => [
      name.toLowerCase(),
      one ?? other ?? '',
    ]),
  );
  const [, , boxWidth, boxHeight] = (values.get('viewbox') ?? '').split(' ').map(Number);
  const own = {
    width: Number.parseFloat(values.get('width') ?? '') || boxWidth || 100,
    height: Number.parseFloat(values.get('height') ?? '') || boxHeight || 100,
  };
  const width = wanted.width ?? own.width;
  const height = wanted.height ?? own.height * Math.min(width / own.width, 1);
  return { width: Math.trunc(width), height: Math.trunc(height) };
}
