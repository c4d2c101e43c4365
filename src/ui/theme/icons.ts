/**
 * The app's icons, each a complete SVG document. Drawn on a grid of 24 points with round lines of
 * the same weight, then scaled.
 */
const svg = (width: number, height: number, content: string, viewBox = `0 0 ${width} ${height}`) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}" fill="none">${content}</svg>`;

const line = (path: string, colour = '#fff', scale = 1, weight = 2) =>
  `<path d="${path}" transform="scale(${scale})" stroke="${colour}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Lines that stay white when `Icon` paints the shape below them. */
const mark = (path: string, scale = 1, weight = 2) =>
  `<path d="${path}" transform="scale(${scale})" style="stroke:#fff" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Inner paths are cut out. */
const solid = (path: string, colour = '#fff', scale = 1) =>
  `<path d="${path}" transform="scale(${scale})" fill="${colour}" fill-rule="evenodd"/>`;

const faint = (opacity: number, content: string) => `<g opacity="${opacity}">${content}</g>`;

/** Scales the grid to 32 points, the size of most icons. */
const large = 1.3333;
const line32 = (path: string) => svg(32, 32, line(path, '#fff', large));

const disc = 'M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0z';
const ring = 'M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0z';
const cross = 'M6 6l12 12M18 6L6 18';
const chevronLeft = 'M15 5l-7 7 7 7';
const chevronRight = 'M9 5l7 7-7 7';
const exclamationCut =
  'M10.9 7a1.1 1.1 0 0 1 2.2 0v5.5a1.1 1.1 0 0 1 -2.2 0zM10.7 16.6a1.3 1.3 0 1 0 2.6 0a1.3 1.3 0 1 0 -2.6 0z';
const infoCut =
  'M10.9 11.2a1.1 1.1 0 0 1 2.2 0v5.8a1.1 1.1 0 0 1 -2.2 0zM10.7 7.4a1.3 1.3 0 1 0 2.6 0a1.3 1.3 0 1 0 -2.6 0z';
const questionCut =
  'M10.15 9.38A1.05 1.05 0 0 1 8.06 9.25A3.95 3.95 0 1 1 13.79 13.02A1.35 1.35 0 0 0 13.05 14.23A1.05 1.05 0 0 1 10.95 14.23A3.45 3.45 0 0 1 12.84 11.15A1.85 1.85 0 1 0 10.15 9.38zM10.75 17a1.25 1.25 0 1 0 2.5 0a1.25 1.25 0 1 0 -2.5 0z';
/** The outline of a backspace key. */
const plate =
  'M6.3 1h10.2A1.5 1.5 0 0 1 18 2.5v9a1.5 1.5 0 0 1 -1.5 1.5H6.3a1.5 1.5 0 0 1 -1.15-.54L1.3 7.8a1.25 1.25 0 0 1 0-1.6L5.15 1.54A1.5 1.5 0 0 1 6.3 1z';

const tickIcon = svg(
  32,
  32,
  solid(disc, '#00ce22', large) + line('M7.5 12.5l3 3 6-6.5', '#fff', large),
);
const smallCross = 'M8.5 8.5l7 7M15.5 8.5l-7 7';
const closeIcon = svg(32, 32, solid(disc, '#ff4001', large) + mark(smallCross, large));
const xpBadge = svg(
  32,
  32,
  solid(disc, '#b80ad4', large) +
    line('M6.5 8.5l4.5 7M11 8.5l-4.5 7M14 15.5v-7h2a2.25 2.25 0 0 1 0 4.5h-2', '#fff', large),
);
const level = svg(
  38,
  32,
  '<path d="M10.5 2h17L36 16l-8.5 14h-17L2 16z" fill="#00ce22" stroke="#00ce22" stroke-width="3" stroke-linejoin="round"/>',
);

export const inputIcons = {
  tickIcon,
  searchIcon: line32('M4 10.5a6.5 6.5 0 1 0 13 0a6.5 6.5 0 1 0 -13 0zM15.5 15.5L20 20'),
  close: svg(32, 32, faint(0.6, line('M7 7l18 18M25 7L7 25', '#fff', 1, 2.9091))),
};

export const miscIcons = {
  exclamation: line32(`${ring}M12 7.5v5.5M12 16.5v.01`),
  exclamationFill: svg(32, 32, solid(disc + exclamationCut, '#fff', large)),
  tickWhite: line32('M5 12.5l4.5 4.5L19 7'),
  doubleTick: svg(29, 32, line('M5 9l6.5 6.5L24 3.5M5 21.5l6.5 6.5L24 16', '#000', 1, 2.7)),
  camera_flip: svg(
    28,
    24,
    line(
      'M10.5 3h7l2 3H23a2.5 2.5 0 0 1 2.5 2.5v10A2.5 2.5 0 0 1 23 21H5a2.5 2.5 0 0 1 -2.5-2.5v-10A2.5 2.5 0 0 1 5 6h3.5z' +
        'M10 12.5a4.2 4.2 0 0 1 7.6-1.5M18 8.7v2.6h-2.6M18 14.5a4.2 4.2 0 0 1 -7.6 1.5M10 18.3v-2.6h2.6',
      '#fff',
      1,
      1.8,
    ),
  ),
  close: svg(24, 24, line(cross, 'white')),
  academy: svg(
    25,
    19,
    line(
      'M12.5 4.5C10.5 2.7 7 2 2 2v13c5 0 8.5.7 10.5 2.5C14.5 15.7 18 15 23 15V2C18 2 14.5 2.7 12.5 4.5zM12.5 4.5v13',
      'white',
    ),
  ),
  backspace: svg(
    19,
    14,
    solid(
      `${plate}M11.4 5.94L12.77 4.57A.75.75 0 0 1 13.83 5.63L12.46 7L13.83 8.37A.75.75 0 0 1 12.77 9.43L11.4 8.06L10.03 9.43A.75.75 0 0 1 8.97 8.37L10.34 7L8.97 5.63A.75.75 0 0 1 10.03 4.57z`,
      'black',
    ),
  ),
  paste: svg(
    19,
    14,
    solid(
      `${plate}M8.5 4a.8.8 0 0 1 .8-.8h2.9l2.3 2.3v4.5a.8.8 0 0 1 -.8.8H9.3a.8.8 0 0 1 -.8-.8z`,
      'black',
    ),
  ),
  swapMask: svg(
    14,
    14,
    line('M2 4.5h9.5M9 2l2.5 2.5L9 7M12 9.5H2.5M5 7L2.5 9.5 5 12', 'white', 1, 1.2),
  ),
  quesitonMask: svg(14, 14, solid(disc + questionCut, 'red', 0.5833)),
  ZVLogo: svg(
    48,
    54,
    '<path d="M0 0h48l-5.3 11.5H5.3z" fill="white"/><path d="M7 15h11.5l4.6 10.6-5.8 12.9z" fill="white"/><path d="M41 15L24 54l-5.7-13.2L29.5 15z" fill="white"/>',
  ),
};

export const badgeIcons = {
  level,
  camera: svg(
    36,
    32,
    line(
      'M10.5 4h6l1.8 3H21a2.5 2.5 0 0 1 2.5 2.5v8.5a2.5 2.5 0 0 1 -2.5 2.5H6A2.5 2.5 0 0 1 3.5 18V9.5A2.5 2.5 0 0 1 6 7h2.7zM9.5 13.5a4 4 0 1 0 8 0a4 4 0 1 0 -8 0z',
      '#17be1b',
      large,
    ),
  ),
};

export const profileIcons = {
  tickIcon,
  closeIcon,
  xpBadge,
  closeIconTransparent: svg(32, 32, solid(disc, 'none', large) + line(smallCross, '#fff', large)),
  verifiedIcon: svg(
    20,
    20,
    solid(
      'M10 1.5A3.57 3.57 0 0 1 15 3.12A3.57 3.57 0 0 1 18.08 7.37A3.57 3.57 0 0 1 18.08 12.63A3.57 3.57 0 0 1 15 16.88A3.57 3.57 0 0 1 10 18.5A3.57 3.57 0 0 1 5 16.88A3.57 3.57 0 0 1 1.92 12.63A3.57 3.57 0 0 1 1.92 7.37A3.57 3.57 0 0 1 5 3.12A3.57 3.57 0 0 1 10 1.5z' +
        'M5.93 10.97A0.95 0.95 0 0 1 7.27 9.63L8.97 11.33L12.9 7.06A0.95 0.95 0 0 1 14.3 8.34L9.7 13.34A0.95 0.95 0 0 1 8.33 13.37z',
      '#24D587',
    ),
  ),
  notVerifiedIcon: svg(21, 20, solid(disc + exclamationCut, '#FF6363', 0.85)),
  infoFillIcon: svg(12, 12, faint(0.6, solid(disc + infoCut, 'white', 0.5))),
  lock: svg(
    12,
    12,
    faint(
      0.5,
      solid(
        'M5 11.5A1.5 1.5 0 0 1 6.5 10h11a1.5 1.5 0 0 1 1.5 1.5v8a1.5 1.5 0 0 1 -1.5 1.5h-11A1.5 1.5 0 0 1 5 19.5z',
        'white',
        0.5,
      ) + line('M8 10V7.5a4 4 0 0 1 8 0V10', 'white', 0.5),
    ),
  ),
  questionMark: svg(17, 16, faint(0.5, solid(disc + questionCut, 'white', 0.6667))),
};

export const icons = {
  addUser: line32(
    'M6 8a3.5 3.5 0 1 0 7 0a3.5 3.5 0 1 0 -7 0zM3 20a6.5 6.5 0 0 1 13 0M19 7.5v5M16.5 10h5',
  ),
  back: line32('M20 12H4M10.5 5.5L4 12l6.5 6.5'),
  backspace: svg(
    24,
    24,
    line('M9 5h10a2 2 0 0 1 2 2v10a2 2 0 0 1 -2 2H9l-6-7zM11.5 9.5l5 5M16.5 9.5l-5 5'),
  ),
  close: svg(32, 32, line('M6 6l12 12', '#fff', large) + line('M18 6L6 18', '#fff', large)),
  closeIcon,
  copy: line32(
    'M9 9h9a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2h-7a2 2 0 0 1-2-2zM15 9V6a2 2 0 0 0-2-2H6a2 2 0 0 0-2 2v7a2 2 0 0 0 2 2h3',
  ),
  /** For football and kabaddi. For cricket, use `ground`. */
  court: line32('M5.5 3h13v18h-13zM5.5 12h13'),
  deleteIcon: line32('M4 6.5h16M9 6.5V4h6v2.5M6 6.5l.9 13.5h10.2L18 6.5M10.2 11v5M13.8 11v5'),
  downArrow: svg(18, 18, line('M3 6l6 6 6-6', '#6fedd7', 1, 1.5), '0 0 30 30'),
  download: line32('M12 4v11M7 10.5l5 5 5-5M5 20h14'),
  edit: line32('M4 20l1-4.5L16.2 4.3a2.12 2.12 0 0 1 3 3.2L8.3 18.8zM14 6.5l3.3 3.3'),
  footballpoint: svg(
    757,
    1024,
    '<path d="M60 0h637a60 60 0 0 1 60 60v904a60 60 0 0 1 -60 60H60a60 60 0 0 1 -60-60V60A60 60 0 0 1 60 0z" fill="#fff"/>' +
      line('M178 350a200 200 0 1 0 400 0a200 200 0 1 0 -400 0z', '#0f1628', 1, 40) +
      '<path d="M378 260l86 62-33 101H325l-33-101z" fill="#0f1628" stroke="#0f1628" stroke-width="20" stroke-linejoin="round"/>' +
      line(
        'M378 260v-95M464 322l95-32M431 423l58 85M325 423l-58 85M292 322l-95-32',
        '#0f1628',
        1,
        30,
      ) +
      line(
        'M190 880V690h65a60 60 0 0 1 0 120h-65M430 690v150a40 40 0 0 0 45 40M385 750h90M620 770c-30-30-95-25-95 10 0 45 100 20 100 65 0 40-75 45-105 10',
        '#0f1628',
        1,
        40,
      ),
  ),
  ground: svg(
    32,
    32,
    line('M4.5 12a7.5 9.5 0 1 0 15 0a7.5 9.5 0 1 0 -15 0z', '#fff', large) +
      solid(
        'M11 8h2a.8.8 0 0 1 .8.8v6.4a.8.8 0 0 1 -.8.8h-2a.8.8 0 0 1 -.8-.8V8.8A.8.8 0 0 1 11 8z',
        '#fff',
        large,
      ),
  ),
  help: svg(32, 32, solid(disc + questionCut, '#fee646', large)),
  infoIcon: line32(`${ring}M12 11v5.5M12 7.5v.01`),
  leftArrow: svg(18, 32, line('M9.5 5l-7 7 7 7', '#fff', large)),
  level,
  linkHistory: svg(
    24,
    25,
    line('M3.3 9.5A9.3 9.3 0 1 1 2.7 13M2.5 4.5v5.2h5.2', 'white') +
      line(
        'M11.2 10.8l1-1a2.3 2.3 0 0 1 3.3 3.3l-1 1M12.8 14.2l-1 1a2.3 2.3 0 0 1 -3.3-3.3l1-1',
        'white',
        1,
        1.6,
      ),
  ),
  logoutIcon: svg(
    32,
    32,
    line(
      'M23 4.5h7a3 3 0 0 1 3 3v17a3 3 0 0 1 -3 3h-7M23.5 16H4M12.5 7.5L4 16l8.5 8.5',
      '#fff',
      1,
      3,
    ),
    '0 0 37 32',
  ),
  more: svg(
    32,
    32,
    solid(
      'M10 5a2 2 0 1 0 4 0a2 2 0 1 0 -4 0zM10 12a2 2 0 1 0 4 0a2 2 0 1 0 -4 0zM10 19a2 2 0 1 0 4 0a2 2 0 1 0 -4 0z',
      '#fff',
      large,
    ),
  ),
  points: line32(
    'M7 3h10a2 2 0 0 1 2 2v14a2 2 0 0 1 -2 2H7a2 2 0 0 1 -2-2V5a2 2 0 0 1 2-2zM9 8h6M9 12h6M9 16h3',
  ),
  refresh: line32('M20 12a8 8 0 1 1 -2.3-5.7L20 8.5M20 3.5v5h-5'),
  rightArrow: svg(18, 32, line('M4 5l7 7-7 7', '#fff', large)),
  share: line32(
    'M15 5.5a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0zM4 12a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0zM15 18.5a2.5 2.5 0 1 0 5 0a2.5 2.5 0 1 0 -5 0zM8.8 10.9l6.4-4M8.8 13.2l6.4 4',
  ),
  wallet: line32(
    'M18.5 8V6a2 2 0 0 0 -2-2H5.5a2 2 0 0 0 0 4h13.5a2 2 0 0 1 2 2v8a2 2 0 0 1 -2 2H5.5a2 2 0 0 1 -2-2V6M17 14v.01',
  ),
  weekly: svg(33, 32, line('M5.5 10l7-6 7 6M5.5 15.5l7-6 7 6M5.5 21l7-6 7 6', '#03ff13', large)),
  withdraw10: svg(
    27,
    32,
    '<path d="M13.5 1.5l11.5 4v10c0 7-4.5 12-11.5 15C6.5 27.5 2 22.5 2 15.5v-10z" fill="#119415" stroke="#000" stroke-width="0.3"/>' +
      mark(
        'M5.5 11h5M5.5 13.8h5M5.5 11h1.5c3.4 0 3.4 5.3 0 5.3H5.8l3.7 4M13 12.3l1.7-1.3v9.3M17.8 13a2 2 0 0 1 4 0v5.3a2 2 0 0 1 -4 0z',
        1,
        1.5,
      ),
  ),
  xpBadge,
};

export const arrowIcons = {
  arrowLeft: svg(32, 32, line(chevronLeft, '#FFF', large)),
  arrowRight: svg(32, 32, line(chevronRight, '#FFF', large)),
};

export const sortArrowIcons = {
  upArrow: svg(17, 32, line('M8.5 27V5M2.5 11l6-6 6 6')),
  downArrow: svg(17, 32, line('M8.5 5v22M2.5 21l6 6 6-6')),
};
