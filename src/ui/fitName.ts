import { shortName } from '../core/matches/players';

/** The widths of letters in the app's regular font, in hundredths of the font size. */
const widths = new Map(
  Object.entries({
    20: "ijl'.I ",
    25: 'ft',
    37: 'r-',
    48: 'sxz',
    51: 'vyLk',
    53: 'acEFJT',
    56: 'ehnuPSZ',
    60: 'bdgopqBRYX',
    65: 'KVAU',
    71: 'DHNC',
    78: 'w',
    83: 'GOQ',
    87: 'mM',
    94: 'W',
  }).flatMap(([width, letters]) => Array.from(letters, (letter) => [letter, Number(width)])),
);
const BOLD_FACTOR = 1.07;

/** Phones and browsers round, and would truncate a name that only just fits. */
const ROUNDING_MARGIN = 1.04;

const widthOf = (text: string): number =>
  (Array.from(text).reduce((sum, letter) => sum + (widths.get(letter) ?? 60), 0) / 100) *
  ROUNDING_MARGIN;

interface FitOptions {
  width: number;
  fontSize: number;
  /** The full name shrinks to this size before it is shortened. */
  minFontSize?: number;
  isBold?: boolean;
  shortForm?: string;
}

/**
 * Returns the text and the font size with which a player's name fits on one line. The surname is
 * never shortened.
 */
export function fitName(name: string, options: FitOptions) {
  const { width, fontSize, minFontSize = fontSize, isBold, shortForm } = options;
  const largestFontSize = (text: string) =>
    Math.min(fontSize, width / widthOf(text) / (isBold ? BOLD_FACTOR : 1));
  if (largestFontSize(name) >= minFontSize) return { text: name, fontSize: largestFontSize(name) };
  const text = shortForm || shortName(name);
  return { text, fontSize: Math.max(largestFontSize(text), 10) };
}
