/**
 * Puts something in a place of a generated file, as `replace` of texts does. Where the place is missing,
 * Expo generates another file by now, and the app would be built without what was meant to be in it.
 */
module.exports = ({ modResults: file }, pattern, replacement) => {
  if (!pattern.test(file.contents)) throw new Error(`Nothing generated fits ${pattern}`);
  file.contents = file.contents.replace(pattern, replacement);
};
