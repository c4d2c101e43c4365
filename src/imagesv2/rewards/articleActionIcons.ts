/**
 * Draws the icons for actions on an article on a fixed canvas of 32 by 32.
 */
const svg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32" viewBox="0 0 32 32" fill="none">${content}</svg>`;

/**
 * In the clone icon the rear sheet is an open line that stops before the front one, so they don't
 * cross. The opacity is on the group, so it applies to both.
 */
export const ArticleActionIcons = {
  eye: svg(
    '<path d="M2 16C6 9 10.5 6 16 6s10 3 14 10c-4 7-8.5 10-14 10S6 23 2 16z" stroke="#fff" stroke-width="1"/>' +
      '<circle cx="16" cy="16" r="4" fill="#6fedd7"/>',
  ),
  edit: svg(
    '<path d="M4 28l1.6-7.2L21 5.4a2 2 0 0 1 2.8 0l2.8 2.8a2 2 0 0 1 0 2.8L11.2 26.4z" fill="#fff"/>',
  ),
  clone: svg(
    '<g stroke="#fff" stroke-width="2.5" stroke-linejoin="round" stroke-linecap="round" opacity=".6">' +
      '<rect x="11" y="11" width="17" height="17"/><path d="M21 7V4H4v17h3"/></g>',
  ),
};
