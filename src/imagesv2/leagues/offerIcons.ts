/**
 * Draws white line icons for an offer, each from one path in a 24-unit box.
 */
const line = (path: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${path}" fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

/**
 * The dislike icon is the like icon turned by half a circle: its start (7, 11) becomes (17, 13).
 */
export const offerIcons = {
  rewardIcon: line(
    'M4 9h16v4H4zM5.5 13v7h13v-7M12 9v11M12 9C8 9 7 4 9.5 4S12 9 12 9zM12 9c4 0 5-5 2.5-5S12 9 12 9z',
  ),
  likeIcon: line(
    'M7 11l4-7.5c1.8 0 2.8 1.3 2.4 3L12.8 9.5H18a2 2 0 0 1 2 2.4l-1.3 6.5a2 2 0 0 1-2 1.6H7zM7 11H4v9h3',
  ),
  dislikeIcon: line(
    'M17 13l-4 7.5c-1.8 0-2.8-1.3-2.4-3l.6-3H6a2 2 0 0 1-2-2.4l1.3-6.5a2 2 0 0 1 2-1.6H17zM17 13h3V4h-3',
  ),
  rightArrow: line('M4 12h16M14 6l6 6-6 6'),
};
