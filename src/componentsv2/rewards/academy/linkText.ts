const label = '(?:[A-Za-z0-9]+|[A-Za-z0-9][A-Za-z0-9-]+[A-Za-z0-9])';

/** For the user's own work: an address with its scheme or "www.". */
const ownPattern = new RegExp(`(?:https?:\\/\\/(?:www\\.|(?!www))|www\\.)${label}\\.\\S{2,}`);
/** For that of others, a name with a dot will do. */
const otherPattern = /[-a-zA-Z0-9@:%._+~#=]{2,256}\.[a-z]{2,6}\b/;

/** Whether a text has something like an address in it. */
export const hasLink = (text: string, isOwn: boolean): boolean =>
  (isOwn ? ownPattern : otherPattern).test(text);

/** What a shared text leads to: the address in it, or all of it where the scheme was left out. */
export const addressIn = (text: string): string =>
  /https?:\/\/\S+/i.exec(text)?.[0] ?? `https://${text.trim()}`;
