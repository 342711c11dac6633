// npm test: everything that proves the app, the quickest first.
import { Failure } from './Failure.mjs';
import { ensureChromium } from './chromium.mjs';
import { ensureInstalled } from './install.mjs';
import { run } from './run.mjs';

/** Steps in one group run at the same time. The journeys have the machine to themselves. */
const GROUPS = [
  {
    'test:format': 'run "npm run format"',
    'test:types': 'mend the types that the compiler names',
    'test:lint': 'mend the lines that the linter names',
    'test:layers':
      'break the import cycle or turn the import round: .dependency-cruiser.js has the layers',
    'test:phone': 'each line says what a phone build would miss',
    'test:unit': 'run one file again with "npx jest path/to/file"',
    'build:web': 'the bundler names the file that it can’t read',
    'build:gallery': 'the bundler names the file that it can’t read',
  },
  { 'test:browser': 'look at the screenshots and traces in test-results/' },
];

async function prove([step, advice]) {
  const start = Date.now();
  try {
    await run('npm', ['run', '--silent', step], { IS_WHOLE_RUN: '1' });
  } catch {
    throw new Failure(`${step} has failed: ${advice}.`);
  }
  console.log(`── ${step} passed in ${Math.round((Date.now() - start) / 1000)} s`);
}

await ensureInstalled();
ensureChromium();
for (const group of GROUPS) {
  console.log(`\n── ${Object.keys(group).join(', ')}`);
  await Promise.all(Object.entries(group).map(prove));
}
