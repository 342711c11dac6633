import { ORDER_NUMBERS } from '../../../backend/seeds/orders.ts';

const ORDER = `https://tarvel.example/u/profile/order/list/order/show/${ORDER_NUMBERS.toRepeat}`;
const PHOTOS = [
  'Photo of the part',
  'Photo of the label with the part number',
  'Photo of the shipping box',
];

/** A push message opens an older order, from which the customer sends back a damaged part. */
export async function returnPart(phone, { press, see, read }) {
  phone.setAppState('background');
  phone.emit('rnfb_messaging_notification_opened', { messageId: '1', data: { url: ORDER } });
  phone.setAppState('active');
  await press('PREPARE RETURN');
  await press('Select reason');
  await press('The part and its shipping box are damaged');
  for (const photo of PHOTOS) {
    await press(`Add photo: ${photo}`);
    await see(`${photo} 1`);
  }
  await press('PROCEED');
  await press('COMPLETE RETURN');
  await press('Confirm');
  await read('Return number');
}
