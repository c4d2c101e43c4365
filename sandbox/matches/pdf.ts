/*
 * Writes a PDF by hand from plain lines of text, and uses that to list the squads of a league. The
 * text is cut into pages, each page becomes two numbered objects, and a table at the end gives the
 * position of each object in the file.
 */
import type { League } from './league';

/**
 * Lines are 14 points apart and start at height 800, so the last of 52 is at 800 - 51 * 14 = 86,
 * still on the page.
 */
const linesPerPage = 52;

/** Escapes special characters of PDF. The standard fonts have no rupee sign. */
const escapeText = (text: string): string =>
  text.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\x7e\xa0-\xff]/g, '?');

export function textPdf(lines: readonly string[]): Buffer {
  const pages: string[][] = [];
  for (let index = 0; index < lines.length; index += linesPerPage)
    pages.push(lines.slice(index, index + linesPerPage));
  // Objects 1 to 3 are the catalog, the page list and the font. Page objects follow as 4, 6, 8,
  // each with its content right after it.
  const pageIds = pages.map((_, index) => 4 + index * 2);
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pageIds.map((id) => `${id} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page, index) => {
      const text = page.map((line) => `(${escapeText(line)}) Tj T*`).join('\n');
      const content = `BT /F1 9 Tf 14 TL 40 800 Td\n${text}\nET`;
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${pageIds[index]! + 1} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  // Offsets count bytes. String lengths serve here because the escaped text has only characters
  // that take one byte in latin1.
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}`;
  const end = `trailer << /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + end, 'latin1');
}

/** Lists the squads of a league with their players. */
export function squadsPdf({ match, record, entries }: League): Buffer {
  const names = (ids: readonly { short_name: string }[]) =>
    ids.map(({ short_name }) => short_name).join(', ');
  return textPdf([
    `${match.record.name} - league ${record.referral_code}, entry fee Rs. ${record.entry_fee}`,
    '',
    ...entries.flatMap(({ user, squad }) => {
      const half = Math.ceil(squad.squad.length / 2);
      const of = (id: number) => squad.squad.filter((player) => player.id === id);
      return [
        `${user.teamName}, ${squad.team_name}: captain ${names(of(squad.captain))}, vice-captain ${names(of(squad.vice_captain))}`,
        `    ${names(squad.squad.slice(0, half))},`,
        `    ${names(squad.squad.slice(half))}`,
      ];
    }),
  ]);
}
