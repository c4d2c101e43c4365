import { readFile } from 'node:fs/promises';

const bold = readFile('assets/fonts/ProductSans-Bold.ttf');

/** A picture knows no fonts but its own: this gives it those letters of the app's that it writes. */
export async function embedAppFont(svg: string): Promise<string> {
  // Tests of components start the sandbox, too, in an environment where this package cannot be loaded.
  const { default: subsetFont } = await import('subset-font');
  const letters = svg.replace(/<[^>]*>|&\w+;/g, '') + '&"\'';
  const font = await subsetFont(await bold, letters, { targetFormat: 'woff2' });
  const source = `data:font/woff2;base64,${font.toString('base64')}`;
  const style = `@font-face{font-family:Zorvani;src:url(${source})}text{font-family:Zorvani}`;
  return svg.replace('>', `><style>${style}</style>`);
}
