/** What the theme "auto" stands for now: dark from six in the evening to six in the morning. */
export function getThemeForAuto(): 'dark' | 'light' {
  const hour = new Date().getHours();
  return hour >= 18 || hour < 6 ? 'dark' : 'light';
}
