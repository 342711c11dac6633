/** Replaces a text in a file of Expo's native template. Throws if a new template no longer has it. */
module.exports = function replaceInTemplate(contents, from, to) {
  if (!contents.includes(from)) {
    throw new Error(
      `Expo's native template no longer contains ${from}: update the plugin in config/.`,
    );
  }
  return contents.replace(from, to);
};
