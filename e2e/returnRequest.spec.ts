/*
 * Drives the sheet for returning parts through three journeys: parts prepared from an order and
 * sent, a damaged part sent with photos and a video, and files added to a return that was already
 * requested. The journeys act on the page by role and visible name, then read the requests
 * recorded by the backend to see what was really sent or deleted. In the first two, `complete`
 * comes last, since it sends whatever has been prepared so far. The pictures are read once, when
 * the module loads, and are shared by the journeys.
 */
import type { Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import type { BackendControl } from '../backend/BackendControl';
import { ORDER_NUMBERS } from '../backend/seeds/orders';
import type { SalesReturnRequest } from '../src/api/records/returns';
import { button, choose, tapUntil, toast } from './controls';
import { expect, journey } from './journey';
import { openOrders, tab } from './orderSteps';
import { pickFile, type PickedFile } from './pickFile';
import { CREATE_RETURN, recordVideo } from './returnSteps';

const VIN = 'MA3EYD32S00123456';
const PART = 'Photo of the part';
const LABEL = 'Photo of the label with the part number';
const BOX = 'Photo of the shipping box';

/**
 * The MIME type comes from the text after the first dot, so a path may hold just one dot:
 * `return-photo-type/mrp_label.webp` gives the name `mrp_label.webp` and the type `image/webp`.
 * The path is relative to the working directory.
 */
const getPicture = (path: string): PickedFile => ({
  name: path.replace(/^.*\//, ''),
  mimeType: `image/${path.split('.')[1]}`,
  buffer: readFileSync(`src/assets/${path}`),
});
const MARK = getPicture('icon.png');
const BOX_PICTURE = getPicture('return-photo-type/shipping_box.webp');
const LABEL_PICTURE = getPicture('return-photo-type/mrp_label.webp');
const OEM_PICTURE = getPicture('return-photo-type/oem_box.webp');

/**
 * Matches a dialog whose title ends in "Return", whatever stands before it.
 */
const sheet = (page: Page) => page.getByRole('dialog', { name: /Return$/ });
const prepared = (page: Page) => page.getByRole('heading', { name: 'Prepared Returns' });
/**
 * Photos are numbered from 1 within their kind, as in "Photo of the part 1". Without `exact`, the
 * name would match as a part of a longer one.
 */
const photo = (page: Page, name: string) => page.getByRole('img', { name, exact: true });

/** Waits until the picture itself is loaded, not only its element. */
const expectDrawn = (page: Page, name: string) =>
  expect
    .poll(() => photo(page, name).evaluate((image) => (image as HTMLImageElement).naturalWidth))
    .toBeGreaterThan(0);

/**
 * Sends all prepared returns and gives back the parsed bodies of the recorded requests. The
 * success message has to be awaited first, or the record could be read before the last request is
 * in it. The cast checks nothing at run time, so the callers assert the fields they need.
 */
async function complete(page: Page, backend: BackendControl) {
  await button(page, 'COMPLETE RETURN').tap();
  await button(page, 'Confirm').tap();
  await expect(page.getByText(/^You’ve sent the return request successfully/)).toBeVisible();
  const sent = await backend.requests(CREATE_RETURN);
  return sent.map(({ body }) => JSON.parse(body) as SalesReturnRequest);
}

/**
 * Lists the files deleted from storage so far, in the order of the requests. The greedy pattern
 * cuts everything up to the last underscore, so a path ending in `_icon.webp` becomes `icon.webp`
 * and the changing part before it doesn't matter to the assertions.
 */
const getDeleted = async (backend: BackendControl) =>
  (await backend.requests('/storage/'))
    .filter(({ method }) => method === 'DELETE')
    .map(({ path }) => decodeURIComponent(path).replace(/^.*_/, ''));

journey('parts that aren’t needed or don’t fit are returned', async ({ page, backend }) => {
  await openOrders(page, backend, ORDER_NUMBERS.toRepeat);
  await button(page, 'PREPARE RETURN').first().tap();
  // Nothing has been chosen yet, so this tap must bring up the message about the required field
  // instead of moving on.
  await button(page, 'PROCEED').tap();
  await expect(page.getByText('This field is required.')).toBeVisible();
  await choose(page, 'Select reason', 'I no longer need the part');
  // One more than the limit of 2. The decrease button then brings the quantity down to 2, which is
  // the `qty` expected in the first request at the end.
  await page.getByRole('textbox', { name: 'Quantity' }).fill('3');
  await expect(page.getByText('Please enter a value less than or equal to 2')).toBeVisible();
  await button(page, 'Decrease quantity').tap();
  await tapUntil(button(page, 'PROCEED'), prepared(page));

  // Spark plugs come in packs.
  await button(page, 'Back').tap();
  await button(page, 'PREPARE RETURN').last().tap();
  await expect(page.getByText('Sold in packs of 4')).toBeVisible();
  // A single tap must add a whole pack, from 4 to 8, and not just one plug.
  await button(page, 'Increase quantity').tap();
  await expect(page.getByRole('textbox', { name: 'Quantity' })).toHaveValue('8');
  await choose(page, 'Select reason', 'The part does not fit my car');
  await choose(page, 'Select car', /^Maruti/);
  await page.getByPlaceholder('VIN (optional)').fill(VIN);
  await button(page, 'PROCEED').tap();
  await expect(prepared(page)).toBeVisible();

  // The car can be changed, and the new one is saved.
  await button(page, /^Edit Spark Plug/).tap();
  // The sheet is filled from the saved return, so the VIN typed before must be there again.
  await expect(page.getByPlaceholder('VIN (optional)')).toHaveValue(VIN);
  await button(page, 'Or select your car manually').tap();
  await choose(page, 'Car Maker', 'Honda');
  await choose(page, 'Model Line', 'City');
  await choose(page, 'Year', '2015');
  await choose(page, 'Modification', /Petrol/);
  await button(page, 'SAVE').tap();
  await expect(sheet(page)).toBeHidden();
  // Opened a second time so that the check reads the car that was saved, not what is left in the
  // sheet where it was chosen.
  await button(page, /^Edit Spark Plug/).tap();
  await expect(page.getByRole('combobox', { name: 'Modification' })).toContainText('Petrol');
  await expect(button(page, 'TRY AGAIN')).toBeHidden();
  await button(page, 'SAVE').tap();
  await expect(sheet(page)).toBeHidden();

  // Two requests are expected, in the order in which the parts were prepared. `toMatchObject` also
  // compares the length of an array, so each return must hold exactly one item. The id of the car
  // comes from the backend's data, hence any number is accepted.
  const [plain, unfit] = await complete(page, backend);
  expect(plain?.items).toMatchObject([{ qty: 2 }]);
  expect(unfit?.items).toMatchObject([{ qty: 8, modification: expect.any(Number) }]);
});

journey('a damaged part is sent back with photos and a video', async ({ page, backend }) => {
  await openOrders(page, backend, ORDER_NUMBERS.toRepeat);
  await button(page, 'PREPARE RETURN').first().tap();
  await choose(page, 'Select reason', 'The part and its shipping box are damaged');
  // The quantity has to cover all units of the part, because the step after the reload counts on
  // none being left to prepare.
  await button(page, 'Increase quantity').tap();
  await button(page, 'Increase quantity').tap();
  await tapUntil(button(page, 'PROCEED'), toast(page, 'Please upload all required photos'));

  // The same picture is offered twice for one kind of photo, and the second must be refused. The
  // part therefore keeps a single photo, the one deleted further down.
  await pickFile(page, `Add photo: ${PART}`, MARK);
  await pickFile(page, `Add additional photo: ${PART}`, MARK);
  await expect(
    toast(page, "You've already attached this photo, please use another one"),
  ).toBeVisible();
  await pickFile(page, `Add photo: ${LABEL}`, LABEL_PICTURE);
  // The permission has to be granted before the next line, which takes the photo with the camera
  // instead of picking it from the gallery.
  await page.evaluate(() => globalThis.standIns?.setPermission('camera', 'granted'));
  await pickFile(page, `Take a photo: ${BOX}`, BOX_PICTURE);
  await pickFile(page, 'UPLOAD NEW VIDEO', await recordVideo(page));
  await expectDrawn(page, 'New video');

  // One upload fails and the later ones succeed. The failure must keep the sheet open with its
  // photos, so that a second PROCEED is enough to get through.
  await backend.misbehave({ path: '/storage/', method: 'PUT', status: 500, times: 1 });
  await tapUntil(
    button(page, 'PROCEED'),
    toast(page, 'Failed to upload files. Please try again later'),
  );
  await expect(photo(page, `${PART} 1`)).toBeVisible();
  await tapUntil(button(page, 'PROCEED'), prepared(page));

  // The photos survive a restart. All units are prepared already, so the button opens the prepared returns.
  await page.reload();
  await button(page, 'PREPARE RETURN').first().tap();
  await button(page, /^Edit /).tap();
  await expectDrawn(page, `${PART} 1`);
  await expectDrawn(page, `${BOX} 1`);
  await expect(page.getByText(/^Unpacking video .* was already uploaded/)).toBeVisible();
  // Removing and replacing files in the sheet is a draft until SAVE: the list of deleted files
  // must still be empty just before it. Otherwise, leaving the sheet without saving would lose
  // files that the saved return still refers to.
  await button(page, `Delete ${PART} 1`).tap();
  await pickFile(page, `Add photo: ${PART}`, OEM_PICTURE);
  await pickFile(page, 'UPLOAD NEW VIDEO', await recordVideo(page));
  await expectDrawn(page, 'New video');
  expect(await getDeleted(backend)).toEqual([]);
  await button(page, 'SAVE').tap();
  await expect(sheet(page)).toBeHidden();
  // Polled, as the requests to delete may arrive after the sheet has closed. The order counts too:
  // the replaced video first, then the replaced photo.
  await expect.poll(() => getDeleted(backend)).toEqual(['unpacking.webm', 'icon.webp']);

  const [sent] = await complete(page, backend);
  // The names are cut at their last underscore, so `mrp_label.webp` shows up as `label.webp`. Both
  // `shipping_box.webp` and `oem_box.webp` end up as `box.webp`, which is why the photo of the
  // part has that name here. It comes last because it was added last.
  const names = sent?.items[0]?.photos?.map(({ type, name }) => [type, name.replace(/^.*_/, '')]);
  expect(names).toEqual([
    ['label', 'label.webp'],
    ['box', 'box.webp'],
    ['part', 'box.webp'],
  ]);
});

journey('photos and a video are added to a requested return', async ({ page, backend }) => {
  await openOrders(page, backend, ORDER_NUMBERS.inManyStates);
  await tab(page, 'Returns').tap();
  await button(page, 'EDIT').tap();
  await pickFile(page, `Add photo: ${PART}`, MARK);
  await pickFile(page, `Add photo: ${LABEL}`, LABEL_PICTURE);
  await pickFile(page, `Add photo: ${BOX}`, BOX_PICTURE);
  await pickFile(page, 'UPLOAD NEW VIDEO', await recordVideo(page));
  await expectDrawn(page, 'New video');
  // Only the request for the video fails, once. The sheet still closes and the photos are kept,
  // but the message of full success must not appear.
  await backend.misbehave({ path: '/unpack-video', status: 500, times: 1 });
  await button(page, 'PROCEED').tap();
  await expect(toast(page, 'Failed to upload video. You can add it later.')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
  await expect(toast(page, 'Return was processed.')).toBeHidden();

  // The photos of the first attempt are on the return already, so the label can be replaced and
  // the video sent again.
  await button(page, 'EDIT').tap();
  await expectDrawn(page, `${LABEL} 1`);
  await button(page, `Delete ${LABEL} 1`).tap();
  await pickFile(page, `Add photo: ${LABEL}`, OEM_PICTURE);
  await pickFile(page, 'UPLOAD NEW VIDEO', await recordVideo(page));
  await expectDrawn(page, 'New video');
  await button(page, 'PROCEED').tap();
  await expect(toast(page, 'Return was processed.')).toBeVisible();
  await expect(sheet(page)).toBeHidden();
  // The replaced label is the sole file deleted; the video of the failed attempt leads to no such
  // request.
  await expect.poll(() => getDeleted(backend)).toEqual(['label.webp']);

  await button(page, 'EDIT').tap();
  await expect(page.getByText(/^Unpacking video .* was already uploaded/)).toBeVisible();
  await expectDrawn(page, `${LABEL} 1`);
  // The new label took the place of the old one. Had it been added beside it, there would be a
  // second photo.
  await expect(photo(page, `${LABEL} 2`)).toBeHidden();
});
