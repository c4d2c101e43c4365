import { escapeHtml } from '../pages/page';
import { pick, randomFrom, randomInt } from '../random';
import { drawPng, type Colour } from './png';

// prettier-ignore
const backgrounds: readonly Colour[] = [
  [47, 107, 255], [0, 168, 120], [240, 140, 40], [155, 81, 224], [226, 76, 96], [30, 160, 200],
];
// prettier-ignore
const skins: readonly Colour[] = [[141, 85, 54], [176, 113, 74], [206, 150, 108], [111, 66, 44]];
// prettier-ignore
const hairs: readonly Colour[] = [[30, 24, 28], [62, 40, 32], [92, 92, 100]];
// prettier-ignore
const shirts: readonly Colour[] = [[245, 245, 250], [30, 36, 60], [255, 210, 70]];

/** Returns how much of a pixel is inside an ellipse, from 0 to 1, so that edges are smooth. */
const coverage = (x: number, y: number, cx: number, cy: number, rx: number, ry: number): number => {
  const distance = Math.hypot((x - cx) / rx, (y - cy) / ry);
  return Math.min(1, Math.max(0, (1 - distance) * 40));
};

const mix = (under: Colour, over: Colour, share: number): Colour => [
  under[0] + (over[0] - under[0]) * share,
  under[1] + (over[1] - under[1]) * share,
  under[2] + (over[2] - under[2]) * share,
];

/** Drawing takes several milliseconds. */
function memoize(draw: (name: string) => Buffer): (name: string) => Buffer {
  const drawn = new Map<string, Buffer>();
  return (name) => {
    const picture = drawn.get(name) ?? draw(name);
    if (drawn.size < 500) drawn.set(name, picture);
    return picture;
  };
}

export const drawPerson = memoize((name) => {
  const random = randomFrom(`person ${name}`);
  const [background, skin, hair, shirt] = [backgrounds, skins, hairs, shirts].map((colours) =>
    pick(random, colours),
  ) as [Colour, Colour, Colour, Colour];
  const bun = randomInt(random, 0, 1) * 0.08;
  return drawPng(128, 128, (x, y) => {
    let colour = mix(background, shirt, coverage(x, y, 0.5, 1.02, 0.36, 0.32));
    colour = mix(colour, hair, coverage(x, y, 0.5, 0.38, 0.21 + bun, 0.23 + bun));
    colour = mix(colour, skin, coverage(x, y, 0.5, 0.7, 0.08, 0.14));
    return mix(colour, skin, coverage(x, y, 0.5, 0.45, 0.17, 0.2));
  });
});

/** A photo of an identity card. The back is drawn if the name contains "back". */
export const drawCard = memoize((name) => {
  const random = randomFrom(`card ${name}`);
  const isBack = name.includes('back');
  const band = pick(random, backgrounds);
  return drawPng(340, 200, (x, y) => {
    const lies = (left: number, top: number, right: number, bottom: number) =>
      x > left && x < right && y > top && y < bottom;
    if (!lies(0.06, 0.08, 0.94, 0.92)) return [70, 48, 36];
    if (y < 0.24) return band;
    if (!isBack && lies(0.12, 0.34, 0.32, 0.74)) {
      return mix([198, 212, 250], [120, 76, 52], coverage(x, y, 0.22, 0.54, 0.06, 0.13));
    }
    const isLine = Math.floor(y * 25) % 3 === 0 && lies(isBack ? 0.12 : 0.4, 0.34, 0.8, 0.8);
    return isLine ? [140, 156, 200] : [240, 243, 250];
  });
});

/** Hills under a sun. */
export const drawScene = memoize((name) => {
  const random = randomFrom(`scene ${name}`);
  const background = pick(random, backgrounds);
  const sun = random();
  return drawPng(320, 180, (x, y) => {
    const sky = mix([16, 19, 31], background, 0.35 + 0.5 * y);
    const lit = mix(sky, [255, 226, 140], coverage(x, y, 0.2 + 0.6 * sun, 0.35, 0.07, 0.125));
    const far = coverage(x, y, sun, 1.1, 0.6, 0.45);
    return mix(
      mix(lit, background, far),
      [16, 19, 31],
      0.8 * coverage(x, y, 1 - sun, 1.2, 0.7, 0.45),
    );
  });
});

/** The background of private leagues' names. */
export const drawLeagueBanner = memoize(() =>
  drawPng(716, 148, (x, y) => {
    const background = mix([67, 31, 140], [109, 40, 217], x);
    return mix(background, [139, 92, 246], 0.5 * coverage(x, y, 0.92, 0.3, 0.14, 0.7));
  }),
);

/** A radio mast, for announcements about poor broadcasts. */
export const drawBroadcast = memoize(() =>
  drawPng(560, 448, (x, y) => {
    const [right, down] = [(x - 0.5) * 1.25, y - 0.42];
    const distance = Math.hypot(right, down);
    const isWave = [0.17, 0.29].some((radius) => Math.abs(distance - radius) < 0.022);
    if (distance < 0.065) return [255, 211, 1];
    if (isWave && Math.abs(right) > Math.abs(down) * 1.2) return [138, 168, 255];
    if (down > 0 && down < 0.4 && Math.abs(right) < 0.016 + 0.16 * down) return [255, 255, 255];
    return [37, 53, 95];
  }),
);

/** A download arrow on a phone, in the colours of the update screen. */
export const drawUpdate = memoize(() => {
  /** True inside a centred box with rounded corners. */
  const within = (x: number, y: number, width: number, height: number, radius: number) =>
    Math.hypot(
      Math.max(0, Math.abs(x - 0.5) - width / 2 + radius),
      Math.max(0, Math.abs(y - 0.5) - height / 2 + radius),
    ) < radius;
  return drawPng(720, 720, (x, y) => {
    const isShaft = Math.abs(x - 0.5) < 0.035 && y > 0.32 && y < 0.52;
    const isHead = y >= 0.5 && y < 0.62 && Math.abs(x - 0.5) < 0.62 - y;
    const isTray = Math.abs(x - 0.5) < 0.12 && y > 0.66 && y < 0.7;
    if (isShaft || isHead || isTray) return [255, 255, 255];
    if (within(x, y, 0.44, 0.82, 0.04)) return [0, 65, 255];
    if (within(x, y, 0.48, 0.9, 0.07)) return [220, 228, 250];
    return [14, 21, 39];
  });
});

/** A banner with the text of its file name. */
export function drawBanner(text: string): string {
  const random = randomFrom(`banner ${text}`);
  const [red, green, blue] = pick(random, backgrounds);
  const words = text.split(' ');
  const half = Math.ceil(words.length / 2);
  const lines = text.length > 22 ? [words.slice(0, half), words.slice(half)] : [words];
  const spans = lines.map(
    (line, index) =>
      `<tspan x="32" dy="${index === 0 ? 0 : 48}">${escapeHtml(line.join(' '))}</tspan>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="720" height="240" viewBox="0 0 720 240">
<rect width="720" height="240" fill="rgb(${red},${green},${blue})"/>
<circle cx="640" cy="60" r="120" fill="#fff" opacity=".14"/><circle cx="560" cy="230" r="90" fill="#fff" opacity=".1"/>
<text y="${lines.length === 2 ? 108 : 132}" fill="#fff" font-family="sans-serif" font-weight="700" font-size="38">${spans.join('')}</text>
</svg>`;
}

/** A banner as wide as the phone, with a lucky card. */
export function drawStrip(text: string): string {
  const words = text.split(' ');
  const half = Math.ceil(words.length / 2);
  const spans = [words.slice(0, half), words.slice(half)].map(
    (line, index) => `<tspan x="32" dy="${index * 19}">${escapeHtml(line.join(' '))}</tspan>`,
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" width="716" height="140" viewBox="0 0 358 70">
<rect width="358" height="70" fill="#5b21b6"/><circle cx="304" cy="44" r="56" fill="#7c3aed"/>
<g transform="rotate(12 304 38)"><rect x="288" y="14" width="34" height="46" rx="5" fill="#fff"/>
<path d="M305 26l3.5 7.2 7.9 1.1-5.7 5.5 1.4 7.8-7.1-3.7-7.1 3.7 1.4-7.8-5.7-5.5 7.9-1.1z" fill="#fed301"/></g>
<text y="31" fill="#fff" font-family="sans-serif" font-weight="700" font-size="15">${spans.join('')}</text>
</svg>`;
}
