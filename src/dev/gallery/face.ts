/** Somebody's picture, as an address. */
export const face = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 80"><path fill="#25355F" d="M0 0h80v80H0z"/><circle cx="40" cy="32" r="14" fill="#F8AA1F"/><path d="M12 80a28 28 0 0 1 56 0z" fill="#00CE22"/></svg>',
)}`;
