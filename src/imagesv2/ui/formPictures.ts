/** SVG strings instead of files, so that icons can change without loading. */
const draw = (content: string, size = 24) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${size} ${size}" fill="none">${content}</svg>`;

const line = (path: string, colour = '#fff') =>
  `<path d="${path}" stroke="${colour}" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/>`;

const lids =
  'M2.5 12C4.7 7.9 8 5.8 12 5.8s7.3 2.1 9.5 6.2c-2.2 4.1-5.5 6.2-9.5 6.2S4.7 16.1 2.5 12z';
const pupil = 'M9 12a3 3 0 1 0 6 0a3 3 0 1 0 -6 0z';
const flash = 'M13 3L5.5 13.5H11L10 21l8-11h-5.8z';

export const formPictures = {
  'checkmark-active': draw(
    '<rect x="2" y="2" width="20" height="20" rx="5" fill="#00CE22"/>' +
      line('M7 12.4l3.4 3.4L17 9'),
  ),
  'checkbox-inactive': draw(
    '<rect x="3" y="3" width="18" height="18" rx="4" stroke="#fff" stroke-opacity=".8" stroke-width="2"/>',
  ),
  eye_open: draw(line(lids + pupil)),
  eye_close: draw(line(`${lids}${pupil}M4 20L20 4`)),
  paste: draw(
    line(
      'M8.5 5H7a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V7a2 2 0 0 0-2-2h-1.5M10 3h4a1.5 1.5 0 0 1 0 4h-4a1.5 1.5 0 0 1 0-4zM9 12h6M9 16h4',
    ),
  ),
  camera_click: draw(
    '<circle cx="30" cy="30" r="28" stroke="#fff" stroke-width="4"/><circle cx="30" cy="30" r="22" fill="#fff"/>',
    60,
  ),
  gallary: draw(
    line(
      'M5.5 4h13A1.5 1.5 0 0 1 20 5.5v13a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 4 18.5v-13A1.5 1.5 0 0 1 5.5 4zM4 16l4.5-4.5 4 4 2.5-2.5 5 4.5M14.5 8.5v.1',
    ),
  ),
  flash_on: draw(
    `<path d="${flash}" fill="#FEE646" stroke="#FEE646" stroke-width="2" stroke-linejoin="round"/>`,
  ),
  flash_off: draw(line(`${flash}M4 4l16 16`)),
};
