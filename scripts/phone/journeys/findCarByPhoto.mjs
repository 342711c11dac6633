import { BackendControl } from '../../../backend/BackendControl.ts';
import { seedIds } from '../../../backend/seeds/seedIds.ts';

/** A customer signs in by SMS, and looks up a car by a photo of its number plate. */
export async function findCarByPhoto(phone, { press, see, type, arriveAt, waitFor }, backendUrl) {
  await type('Enter Email or Phone number', '98470 12345');
  await see('One-time code');
  const [{ code }] = await new BackendControl(backendUrl).messages('+919847012345');
  await type('One-time code', code);
  await arriveAt('Orders');
  await press('Home');
  await press('Skip');
  phone.answers.permission = 'blocked';
  await press('Number Plate');
  await press('Find parts by number plate photo');
  await press('TAKE PHOTO');
  await press('Open Settings');
  phone.setAppState('background');
  phone.answers.permission = 'granted';
  phone.setAppState('active');
  phone.answers.photo = `${seedIds.plates.knownCar}.jpg`;
  await press('Take photo');
  await waitFor('the recognised number plate', () => phone.find('Number plate')?.props.text);
  await press('Search by number plate');
  await see('Remove Maruti Suzuki Swift 1.2/Petrol');
  await press('Close');
}
