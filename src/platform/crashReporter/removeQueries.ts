/**
 * Also matches URLs without a query, and limits the length of the scheme. Otherwise, a long text
 * would block the app.
 */
const ADDRESS = /\b([a-z][\w+.-]{0,30}:\/\/[^\s?#"'<>]+)(?:[?#][^\s"'<>]*)?/gi;

/**
 * Removes the query strings of all URLs in a report, since they contain personal data and tokens.
 */
export function removeQueries(report: object): void {
  const fields: [string, unknown][] = Object.entries(report);
  for (const [name, value] of fields) {
    if (/query|fragment/i.test(name)) Reflect.deleteProperty(report, name);
    else if (typeof value === 'string') Reflect.set(report, name, value.replace(ADDRESS, '$1'));
    else if (typeof value === 'object' && value !== null) removeQueries(value);
  }
}
