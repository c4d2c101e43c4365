export const cardIcons = {
  /** For prizes that grow with the number of squads. */
  rising:
    '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"><path d="M8 13V3M4 7l4-4 4 4" fill="none" stroke="#00ce22" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/></svg>',
  /** Between a minimum and a maximum, for prizes and places. */
  upTo: '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 12 12"><path d="M2 6h8M7 3l3 3-3 3" fill="none" stroke="#fff" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/></svg>',
};
