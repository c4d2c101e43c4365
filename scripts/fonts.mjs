// Creates the two font files: Google Sans with only the characters that the app uses. Run it after
// changing the ranges below: node scripts/fonts.mjs
import { copyFile, readFile, writeFile } from 'node:fs/promises';
import subsetFont from 'subset-font';

const family = 'node_modules/@expo-google-fonts/google-sans';
const target = 'assets/fonts';

const ranges = [
  [0x20, 0x7e], // letters, digits
  [0xa0, 0x17f], // accented letters
  [0x2010, 0x203a], // dashes, quotes, bullets, the ellipsis
  [0x20b9, 0x20b9], // the rupee sign
  [0x2190, 0x2199], // arrows
  [0x2212, 0x2212], // minus
];
const text = ranges
  .flatMap(([first, last]) =>
    Array.from({ length: last - first + 1 }, (_, i) => String.fromCodePoint(first + i)),
  )
  .join('');

const fontFiles = {
  'ProductSans-Regular': '400Regular/GoogleSans_400Regular.ttf',
  'ProductSans-Bold': '700Bold/GoogleSans_700Bold.ttf',
};

for (const [name, file] of Object.entries(fontFiles)) {
  const source = await readFile(`${family}/${file}`);
  const font = await subsetFont(source, text, { targetFormat: 'truetype' });
  fitHeight(font);
  await writeFile(`${target}/${name}.ttf`, font);
}
await copyFile(`${family}/LICENSE_FONT`, `${target}/LICENSE.txt`);

/**
 * Android uses the font's highest and lowest glyphs for the line height. The reduced font still
 * contains the values of the full one, which more than doubles the line height.
 */
function fitHeight(font) {
  const tables = {};
  for (let entry = 12; entry < 12 + 16 * font.readUInt16BE(4); entry += 16) {
    tables[font.toString('latin1', entry, entry + 4)] = font.readUInt32BE(entry + 8);
  }
  const { head, loca, glyf, maxp } = tables;
  const hasLongOffsets = font.readInt16BE(head + 50) === 1;
  const offset = (glyph) =>
    hasLongOffsets ? font.readUInt32BE(loca + glyph * 4) : font.readUInt16BE(loca + glyph * 2) * 2;

  let lowest = 0;
  let highest = 0;
  for (let glyph = 0; glyph < font.readUInt16BE(maxp + 4); glyph += 1) {
    // Glyphs without a shape have no height.
    if (offset(glyph) === offset(glyph + 1)) continue;
    lowest = Math.min(lowest, font.readInt16BE(glyf + offset(glyph) + 4));
    highest = Math.max(highest, font.readInt16BE(glyf + offset(glyph) + 8));
  }
  font.writeInt16BE(lowest, head + 38);
  font.writeInt16BE(highest, head + 42);
}
