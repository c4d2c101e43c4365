/** Stands for a new line in the texts that the server sends. */
const newLine = "${'\n'}";

/** A text for friends with its placeholders, such as {{match_name}}, filled: each where it stands first. */
export const fillShareText = (text: string, values: Readonly<Record<string, string>>): string =>
  Object.entries(values)
    .reduce((filled, [name, value]) => filled.replace(`{{${name}}}`, () => value), text)
    .replaceAll(newLine, '\n');
