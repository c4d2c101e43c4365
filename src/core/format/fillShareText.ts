/** The server's placeholder for a line break. */
const newLine = "${'\n'}";

/** Replaces placeholders such as {{match_name}}, each only where it occurs first. */
export const fillShareText = (text: string, values: Readonly<Record<string, string>>): string =>
  Object.entries(values)
    .reduce((filled, [name, value]) => filled.replace(`{{${name}}}`, () => value), text)
    .replaceAll(newLine, '\n');
