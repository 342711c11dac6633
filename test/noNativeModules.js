// An empty module, whose import brings no functions and no effects.
module.exports = {};
