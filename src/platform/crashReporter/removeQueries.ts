const ADDRESS = /\b([a-z][\w+.-]*:\/\/[^\s?#"'<>]+)[?#][^\s"'<>]*/gi;

/**
 * Takes the queries off all addresses that stand in a report: they tell of people, and some let
 * whoever has them in.
 */
export function removeQueries(report: object): void {
  const fields: [string, unknown][] = Object.entries(report);
  for (const [name, value] of fields) {
    if (/query|fragment/i.test(name)) Reflect.deleteProperty(report, name);
    else if (typeof value === 'string') Reflect.set(report, name, value.replace(ADDRESS, '$1'));
    else if (typeof value === 'object' && value !== null) removeQueries(value);
  }
}
