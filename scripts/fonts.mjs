// Makes the app's two font files: Google Sans, cut down to what the app writes. Run it after changing
// the range below: node scripts/fonts.mjs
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

const faces = {
  'ProductSans-Regular': '400Regular/GoogleSans_400Regular.ttf',
  'ProductSans-Bold': '700Bold/GoogleSans_700Bold.ttf',
};

for (const [name, file] of Object.entries(faces)) {
  const face = await readFile(`${family}/${file}`);
  await writeFile(
    `${target}/${name}.ttf`,
    await subsetFont(face, text, { targetFormat: 'truetype' }),
  );
}
await copyFile(`${family}/LICENSE_FONT`, `${target}/LICENSE.txt`);
