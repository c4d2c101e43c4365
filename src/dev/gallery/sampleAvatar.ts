/** Somebody's picture, as an address. */
export const sampleAvatar =
  'data:image/png;base64,' +
  'iVBORw0KGgoAAAANSUhEUgAAADAAAAAwAgMAAAAqbBEUAAAACVBMVEUlNV/4qh8AziIYgArFAAAAaElEQVR42mNg' +
  'GIRANATBZgwNdYBzWENDAxCqQkMR6kKBgB4cFEtROChuY0DSAvSDA+lhoLUCweZatWoBnLMKCJAkEFJaIM4KJFUw' +
  'dUwQTgNCC0wTCkcLwlmByVm1Csk4nBwmGKcBDwcAXihbI/he8u8AAAAASUVORK5CYII=';
