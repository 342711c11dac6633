// Opens the phone's bundle on a phone made of stand-ins, against a backend of its own.
import { seedIds } from '../backend/seeds/seedIds.ts';
import { startBackend } from '../backend/startBackend.ts';
import { startPhone } from './phone/startPhone.mjs';

const PATIENCE_MS = 10_000;
const REST_MS = 1_500;
/** Answers that are still coming draw a little. */
const MOST_DRAWINGS = 100;

let wanted = 'the start';
let phone;

function fail(error) {
  console.error(`\nThe phone app has failed. Missing: ${wanted}.`, error?.stack ?? error);
  if (phone) console.error(`It shows ${phone.screens().join(' > ')}:\n${phone.texts().join('\n')}`);
  process.exit(1);
}

async function waitFor(what, find) {
  wanted = what;
  const end = Date.now() + PATIENCE_MS;
  for (;;) {
    const found = find();
    if (found) return found;
    if (Date.now() > end) fail('It doesn’t come.');
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
}
const press = async (name) => phone.press(await waitFor(name, () => phone.find(name)));
const arriveAt = (screen) => waitFor(screen, () => phone.screens().at(-1) === screen);

/** A page that goes on drawing when nobody touches it heats the phone and empties its battery. */
async function expectRest() {
  wanted = 'rest';
  const before = phone.drawings();
  await new Promise((resolve) => setTimeout(resolve, REST_MS));
  const drawings = phone.drawings() - before;
  if (drawings > MOST_DRAWINGS) fail(`It draws ${drawings} times in ${REST_MS} ms.`);
}

const backend = await startBackend();
phone = startPhone(process.argv[2], { backendUrl: backend.url, onError: fail });

// A campaign comes while the app is closed.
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

// What she changes on one page concerns those beneath it. Were they frozen, React would try without
// an end to draw them.
for (const part of ['soldInFours', 'damaged', 'withTwoInStock', 'ordinary']) {
  const depth = phone.screens().length;
  phone.emit('url', { url: `https://tarvel.example/catalog/part-any-${seedIds.parts[part]}/` });
  await waitFor(`the page of the part ${part}`, () => phone.screens().length > depth);
}
await press('ADD TO CART');
await expectRest();

// The window closes, and another link opens a new one.
phone.close();
phone.open('https://tarvel.example/profile/order/list');
await arriveAt('Authorization');

console.log('The phone app opens, follows links, shows campaigns and rests.');
process.exit();
