interface Rarity {
  readonly top: string;
  readonly bottom: string;
}

const rarityColors: Readonly<Record<string, Rarity | undefined>> = {
  common: { top: '#2572F3', bottom: '#5FAAF4' },
  rare: { top: '#8A64EC', bottom: '#8A64EC' },
  epic: { top: '#A629DD', bottom: '#D567CE' },
  legendary: { top: '#34AE54', bottom: '#43C97E' },
};

/** Returns undefined for unknown types. */
export const getRarityColors = (type = ''): Rarity | undefined =>
  Object.hasOwn(rarityColors, type) ? rarityColors[type] : undefined;
