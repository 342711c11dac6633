// npm test: everything that proves the app, the quickest first.
import { ensureInstalled } from './install.mjs';

const STEPS = [
  ['test:format', 'run "npm run format"'],
  ['test:types', 'mend the types that the compiler names'],
  ['test:lint', 'mend the lines that the linter names'],
  [
    'test:layers',
    'break the import cycle or turn the import round: .dependency-cruiser.js has the layers',
  ],
  ['test:unit', 'run one file again with "npx jest path/to/file"'],
  ['test:browser', 'look at the screenshots and traces in test-results/'],
  ['test:phone', 'each line says what a phone build would miss'],
];

ensureInstalled();
const { run } = await import('./run.mjs');
for (const [step, advice] of STEPS) {
  const start = Date.now();
  console.log(`\n── ${step}`);
  try {
    await run('npm', ['run', '--silent', step]);
  } catch {
    console.error(`\n${step} has failed: ${advice}.`);
    process.exit(1);
  }
  console.log(`── ${step} passed in ${Math.round((Date.now() - start) / 1000)} s`);
}
