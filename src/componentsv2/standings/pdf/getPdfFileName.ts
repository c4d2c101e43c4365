/**
 * Returns a name such as "pdf_League_Pdf_1709648100000.pdf", or undefined if `link` has no file
 * extension.
 */
export function getPdfFileName(title: string, link: string, now: Date): string | undefined {
  const path = link.split(/[?#]/)[0] ?? '';
  const extension = /\.([^./]+)$/.exec(path)?.[1];
  if (!extension) return undefined;
  const timestamp = Math.floor(now.getTime() + now.getSeconds() / 2);
  return `pdf_${title.replace(' ', '_')}_${timestamp}.${extension}`;
}
