import { BackendControl } from '../../../backend/BackendControl.ts';
import { seedIds } from '../../../backend/seeds/seedIds.ts';

/** A customer signs in by SMS, and looks up a car by a photo of its number plate. */
export async function findCarByPhoto(phone, { press, see, type, arriveAt }, backendUrl) {
  await type('Enter Email or Phone number', '98470 12345');
  await see('One-time code');
  const [{ code }] = await new BackendControl(backendUrl).messages('+919847012345');
  await type('One-time code', code);
  await arriveAt('Orders');
  await press('Home');
  await press('Skip');
  await press('Number Plate');
  await press('Find parts by number plate photo');
  await press('TAKE PHOTO');
  phone.answers.photo = `${seedIds.plates.knownCar}.jpg`;
  await press('Take photo');
  await press('Search by number plate');
  await see('Remove Maruti Suzuki Swift 1.2/Petrol');
  await press('Close');
}
