const importModule = require('expo/internal/async-require-module');

const page = globalThis.document;
/** The URL of the code that the later screens share. Only the browser's build splits the code. */
const sharedCode = page?.querySelector('meta[name="shared-code"]')?.content;

async function importAfterSharedCode(id, paths, name) {
  importModule.prefetch(id, paths);
  await globalThis.__loadBundleAsync(sharedCode);
  return importModule(id, paths, name);
}

if (sharedCode) {
  // Loads the shared code while the first screen renders. The first `import()` runs it.
  const preload = { rel: 'preload', as: 'script', href: sharedCode };
  page.head.append(Object.assign(page.createElement('link'), preload));
}

/** Metro compiles every `import()` to a call of this function. */
module.exports = sharedCode ? importAfterSharedCode : importModule;
