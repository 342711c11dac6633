/** Changes a text of the generated native project, or fails when a new template no longer holds it. */
module.exports = function replaceInTemplate(contents, from, to) {
  if (!contents.includes(from)) {
    throw new Error(`The native template no longer holds ${from}: the app would not start right.`);
  }
  return contents.replace(from, to);
};
