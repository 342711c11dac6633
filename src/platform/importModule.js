const importModule = require('expo/internal/async-require-module');

/** A phone has all code from the start. A browser's page names what the later screens share. */
const page = globalThis.document;
const sharedCode = page?.querySelector('meta[name="shared-code"]')?.content;

async function importAfterSharedCode(id, paths, name) {
  importModule.prefetch(id, paths);
  await globalThis.__loadBundleAsync(sharedCode);
  return importModule(id, paths, name);
}

if (sharedCode) {
  // Fetched while the first screen is being drawn, and run when the next one asks for it.
  const preload = { rel: 'preload', as: 'script', href: sharedCode };
  page.head.append(Object.assign(page.createElement('link'), preload));
}

/** What the bundler makes of every `import()`. */
module.exports = sharedCode ? importAfterSharedCode : importModule;
