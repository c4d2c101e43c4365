/*
 * Draws a team's logo as an SVG shield in its two colours, with its short name on top, and builds
 * the address under which that logo is requested.
 */
import type { Team } from './teams';

/**
 * Expects #RRGGBB. Weighted brightness runs from 0 to 255: pure red gives about 76 and gets white
 * text, white gives 255 and gets dark text.
 */
const isLight = (colour: string): boolean => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) =>
    parseInt(colour.slice(at, at + 2), 16),
  );
  return red * 0.299 + green * 0.587 + blue * 0.114 > 150;
};

export function shield({ name, short, colours: [first, second] }: Team): string {
  const outline = 'M60 6 108 20v42c0 26-19 43-48 54C31 105 12 88 12 62V20Z';
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="120" height="120" role="img" aria-label="${name}">
<path d="${outline}" fill="${first}"/>
<path d="M60 6 108 20v18H12V20Z" fill="${second}"/>
<path d="M24 92h72c-8 10-20 18-36 24-16-6-28-14-36-24Z" fill="${second}" opacity=".85"/>
<path d="${outline}" fill="none" stroke="${second}" stroke-width="4" stroke-linejoin="round"/>
<text x="60" y="75" text-anchor="middle" font-family="sans-serif" font-weight="700" font-size="28" fill="${isLight(first) ? '#101828' : '#FFFFFF'}">${short}</text>
</svg>`;
}

export const logoOf = (url: string, { short }: Team): string => `${url}/match/logos/${short}.svg`;
