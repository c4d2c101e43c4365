/**
 * Like `String.replace`, for the contents of a generated file. Throws if nothing matches: a new
 * version of Expo generates another file then, and the app would be built without the change.
 */
module.exports = ({ modResults: file }, pattern, replacement) => {
  if (!pattern.test(file.contents)) throw new Error(`Nothing generated fits ${pattern}`);
  file.contents = file.contents.replace(pattern, replacement);
};
