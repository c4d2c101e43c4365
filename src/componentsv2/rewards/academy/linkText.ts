const label = '(?:[A-Za-z0-9]+|[A-Za-z0-9][A-Za-z0-9-]+[A-Za-z0-9])';

/** Links to the user's own work need a scheme or "www.". */
const ownPattern = new RegExp(`(?:https?:\\/\\/(?:www\\.|(?!www))|www\\.)${label}\\.\\S{2,}`);
/** For links to the work of others, a name with a dot is enough. */
const otherPattern = /[-a-zA-Z0-9@:%._+~#=]{2,256}\.[a-z]{2,6}\b/;

export const hasLink = (text: string, isOwn: boolean): boolean =>
  (isOwn ? ownPattern : otherPattern).test(text);

/** Returns the address in the text. Without a scheme, the whole text is the address. */
export const extractUrl = (text: string): string =>
  /https?:\/\/\S+/i.exec(text)?.[0] ?? `https://${text.trim()}`;
