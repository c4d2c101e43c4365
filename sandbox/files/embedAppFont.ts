import { readFile } from 'node:fs/promises';

const bold = readFile('assets/fonts/ProductSans-Bold.ttf');

/** SVG images cannot use the fonts of the page. Adds the letters that the image contains. */
export async function embedAppFont(svg: string): Promise<string> {
  // Imported here, since the package cannot be loaded in the environment of component tests.
  const { default: subsetFont } = await import('subset-font');
  const letters = svg.replace(/<[^>]*>|&\w+;/g, '') + '&"\'';
  const font = await subsetFont(await bold, letters, { targetFormat: 'woff2' });
  const source = `data:font/woff2;base64,${font.toString('base64')}`;
  const style = `@font-face{font-family:Zorvani;src:url(${source})}text{font-family:Zorvani}`;
  return svg.replace('>', `><style>${style}</style>`);
}
