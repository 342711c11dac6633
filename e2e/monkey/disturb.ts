import type { BackendControl } from '../../backend/BackendControl';
import type { Fault } from '../../backend/control';
import type { Monkey } from './Monkey';

/** The services that the app calls on a phone, too. Only the browser's stand-ins call the others. */
const SERVICES = /^\/(documents|esb|google-\w+|lookwell|marketplace|metrics|recognition|storage)\//;

const TROUBLES: Partial<Fault>[] = [
  { delayMs: 700 },
  { isHeld: true },
  { isProcessed: true, delayMs: 1500 },
  { isProcessed: true, isCutOff: true },
  { isProcessed: true, status: 504 },
  { status: 500 },
  { status: 500, body: 'Bad gateway' },
  { status: 401 },
  { status: 404 },
  { status: 422, body: {} },
  ...[
    'altNumbers',
    'attributes',
    'brand',
    'family',
    'items',
    'labels',
    'options',
    'selfPickup',
  ].map((field) => ({ nulls: [field] })),
  ...['null', '{}', '[]', '{"items": null}', '{"result": null}', '"nonsense"', '<html>'].map(
    (body) => ({ body }),
  ),
];

/** Makes a few URLs that the app has just requested fail, respond late or respond with nonsense. */
export async function disturb(backend: BackendControl, monkey: Monkey): Promise<void> {
  const requested = (await backend.requests()).map(({ path }) => path.replace(/\?.*/, ''));
  await backend.forgetRequests();
  const paths = [...new Set(requested.filter((path) => SERVICES.test(path)))].sort();
  for (const path of [
    '/marketplace/',
    monkey.pick(paths),
    monkey.pick(paths),
    monkey.pick(paths),
  ]) {
    const trouble = monkey.pick(TROUBLES);
    if (!path || !trouble || monkey.chance() < 0.3) continue;
    const fault = { path, times: 1 + Math.floor(monkey.chance() * 4), ...trouble };
    monkey.trail.push(`(${JSON.stringify(fault)})`);
    await backend.misbehave(fault);
  }
}
