/** Dark from 18:00 to 6:00, local time. */
export function getThemeForAuto(): 'dark' | 'light' {
  const hour = new Date().getHours();
  return hour >= 18 || hour < 6 ? 'dark' : 'light';
}
