import { seedIds } from '../../../backend/seeds/seedIds.ts';

const IDLE_MS = 1_500;
/** Late responses may still cause a few renders. */
const MAX_IDLE_RENDERS = 100;

const ORDERS = 'https://tarvel.example/profile/order/list';

/** A page that keeps rendering without input drains the battery. */
async function expectIdle(phone) {
  const before = phone.renders();
  await new Promise((resolve) => setTimeout(resolve, IDLE_MS));
  const renders = phone.renders() - before;
  if (renders > MAX_IDLE_RENDERS) {
    throw new Error(`The idle page rendered ${renders} times in ${IDLE_MS} ms.`);
  }
}

/** A guest looks at several parts, adds one to the cart, and follows a link to the orders. */
export async function fillCart(phone, { press, type, arriveAt, waitFor }) {
  // ADD TO CART also changes the product pages below in the stack. If React froze hidden screens, it would
  // retry their renders endlessly.
  for (const part of ['soldInFours', 'damaged', 'withTwoInStock', 'ordinary']) {
    const depth = phone.screens().length;
    phone.emit('url', { url: `https://tarvel.example/catalog/part-any-${seedIds.parts[part]}/` });
    await waitFor(`the page of the part ${part}`, () => phone.screens().length > depth);
  }
  await type('Pincode', '682031');
  await press('ADD TO CART');
  await expectIdle(phone);

  if (phone.isIphone) {
    phone.emit('url', { url: ORDERS });
  } else {
    // Android closes the activity but keeps the JavaScript running. Another link opens a new activity.
    phone.close();
    phone.open(ORDERS);
  }
  await arriveAt('Authorization');
}
