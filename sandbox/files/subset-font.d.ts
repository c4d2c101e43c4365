/**
 * Types the default export of `subset-font`, limited to two target formats.
 */
declare module 'subset-font' {
  const subsetFont: (
    font: Buffer,
    letters: string,
    options: { targetFormat: 'woff2' | 'truetype' },
  ) => Promise<Buffer>;
  export default subsetFont;
}
