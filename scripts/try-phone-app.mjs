// Runs the phone's bundle against mocked native modules and a backend of its own.
import { seedIds } from '../backend/seeds/seedIds.ts';
import { startBackend } from '../backend/startBackend.ts';
import { startPhone } from './phone/startPhone.mjs';

const TIMEOUT_MS = 10_000;
const IDLE_MS = 1_500;
/** Late responses may still cause a few renders. */
const MAX_IDLE_RENDERS = 100;

let step = 'starting';
let phone;

function fail(error) {
  console.error(`\nThe phone app failed while ${step}:`, error?.stack ?? error);
  if (phone) {
    console.error(`Its screens: ${phone.screens().join(' > ')}\n${phone.texts().join('\n')}`);
  }
  process.exit(1);
}

async function waitFor(what, find) {
  step = `waiting for ${what}`;
  const end = Date.now() + TIMEOUT_MS;
  for (;;) {
    const found = find();
    if (found) return found;
    if (Date.now() > end) fail(`Timed out after ${TIMEOUT_MS} ms.`);
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}
const press = async (name) => phone.press(await waitFor(name, () => phone.find(name)));
const arriveAt = (screen) => waitFor(screen, () => phone.screens().at(-1) === screen);

/** A page that keeps rendering without input drains the battery. */
async function expectIdle() {
  step = 'idle';
  const before = phone.renders();
  await new Promise((resolve) => setTimeout(resolve, IDLE_MS));
  const renders = phone.renders() - before;
  if (renders > MAX_IDLE_RENDERS) {
    fail(`The idle page rendered ${renders} times in ${IDLE_MS} ms.`);
  }
}

const backend = await startBackend();
phone = startPhone(process.argv[2], { backendUrl: backend.url, onError: fail });

// A campaign arrives while the app is closed.
phone.runInBackground('ReactNativeFirebaseMessagingHeadlessTask', { data: { wzrk_pn: 'true' } });
await waitFor('a notification', () => phone.calls.includes('CleverTapReact.createNotification'));

phone.open();
await press('SKIP');
await arriveAt('Home');
await press('Menu');
await press('Search by');
await press('Car');
await waitFor('the search by car', () => phone.find('Car Maker'));
phone.emit('url', { url: 'https://tarvel.example/brands/3-brakora/' });
await arriveAt('Catalog');
phone.emit('hardwareBackPress');
await arriveAt('Home');

// ADD TO CART also changes the product pages below in the stack. If React froze hidden screens, it would
// retry their renders endlessly.
for (const part of ['soldInFours', 'damaged', 'withTwoInStock', 'ordinary']) {
  const depth = phone.screens().length;
  phone.emit('url', { url: `https://tarvel.example/catalog/part-any-${seedIds.parts[part]}/` });
  await waitFor(`the page of the part ${part}`, () => phone.screens().length > depth);
}
await press('ADD TO CART');
await expectIdle();

// Android closes the activity but keeps the JavaScript running. Another link opens a new activity.
phone.close();
phone.open('https://tarvel.example/profile/order/list');
await arriveAt('Authorization');

console.log('The phone app starts, follows links, shows campaigns and stays idle.');
process.exit();
