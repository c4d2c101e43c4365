const colours: Record<number, string> = {
  1: '#A842E4',
  2: '#e6914b',
  3: '#3cb44b',
  4: '#4363d8',
  5: '#f58231',
  6: '#911eb4',
  7: '#0571C2',
  8: '#f032e6',
  9: '#6E9115',
  10: '#E06060',
  11: '#469990',
  12: '#A247DB',
  13: '#9a6234',
  14: '#800000',
  15: '#FF8201',
  16: '#808000',
  17: '#CD6E10',
  18: '#000075',
  19: '#ff5d9e',
  20: '#8f71ff',
  21: '#a06ee1',
  22: '#AD9310',
  23: '#ee4266',
  24: '#421b9b',
  25: '#0b8457',
  26: '#448ef6',
  27: '#09A690',
  28: '#9873b9',
  29: '#8328BF',
  30: '#0708B3',
};

/** The colours of the XP levels. `default` is for users without a level or with a higher one. */
export const levelColors: Readonly<Record<number, string>> & { readonly default: string } = {
  ...colours,
  default: '#A842E4',
};

export const levelColor = (level?: number | string | null): string =>
  levelColors[Number(level)] ?? levelColors.default;
