/** Longer than the app takes to follow a link. */
const PICKER_MS = 1_000;
const BRAND = 'https://tarvel.example/brands/3-brakora/';

/** A new customer starts the app. Links arrive while sheets, lists and the photo picker lie above the page. */
export async function followLinks(phone, { press, see, arriveAt, goBack }) {
  phone.open();
  await press('SKIP');
  await arriveAt('Home');

  await press('Menu');
  await press('Search by');
  await press('Car');
  await press('Car Maker');
  await see('Maruti Suzuki');
  phone.emit('url', { url: BRAND });
  await arriveAt('Catalog');
  await goBack();
  await arriveAt('Home');

  await press('Photo');
  await see('UPLOAD PHOTO');
  await press('Next');
  await press('OK');
  phone.answers.beforeChoosing = async () => {
    phone.answers.beforeChoosing = () => {};
    phone.emit('url', { url: BRAND });
    await new Promise((resolve) => setTimeout(resolve, PICKER_MS));
  };
  await press('UPLOAD PHOTO');
  await arriveAt('Catalog');
  await goBack();
  await arriveAt('Home');
}
