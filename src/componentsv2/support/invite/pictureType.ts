/** How a data address names the kind of the picture that lies at this one. */
export const pictureType = (url: string): string => {
  const ending = url.slice(url.lastIndexOf('.') + 1);
  return ending === 'jpg' ? 'jpeg' : ending;
};
