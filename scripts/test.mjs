// npm test: all checks and tests. It stops at the first group that fails.
import { Failure } from './Failure.mjs';
import { ensureChromium } from './chromium.mjs';
import { ensureInstalled } from './install.mjs';
import { run } from './run.mjs';

/** The steps of a group run in parallel. The browser tests run alone, as they need every core. */
const GROUPS = [
  {
    'test:format': 'run "npm run format"',
    'test:types': 'fix the type errors above',
    'test:lint': 'fix the lines that the linter lists above',
    'test:layers': 'remove the import listed above: .dependency-cruiser.js defines the layers',
    'test:phone': 'the list above says what is missing in the phone build',
    'test:unit': 'rerun a single file with "npx jest path/to/file"',
    'build:web': 'the bundler’s message names the file',
    'build:gallery': 'the bundler’s message names the file',
  },
  { 'test:browser': 'look at the screenshots and traces in test-results/' },
];

async function runStep([step, advice]) {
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
  await Promise.all(Object.entries(group).map(runStep));
}
