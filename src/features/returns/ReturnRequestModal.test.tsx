/*
 * Drives the sheet for preparing or editing a return through its ref handle, against the test
 * backend, and checks what ends up on the device and what was requested. The setup before all
 * tests loads one customer's profile, existing returns and a returnable item, and builds the
 * prepared package and item that the tests copy and vary. Each test gets a new store, a signed-in
 * customer and an emptied request log, and the prepared returns are cleared afterwards. Tests go
 * through `open`, then press and choose by visible labels, so a changed label breaks them.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import type { CustomerProfile } from '@/api/records/customer';
import type { ReturnableSalesItem, ReturnMediaFile, SalesReturn } from '@/api/records/returns';
import { logout } from '@/features/account/logout';
import { deviceStorage } from '@/platform/deviceStorage';
import { remoteConfig } from '@/platform/remoteConfig';
import { standIns } from '@/platform/standIns.web';
import { getProfileInfoSuccess } from '@/store/accountActions';
import { createStore, type AppStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { requestAsCustomer } from '../../../test/requestAsCustomer';
import { samplePackage } from '../../../test/samplePackage';
import { signIn } from '../../../test/signIn';
import { waitForRequests } from '../../../test/waitForRequests';
import { changePreparedReturns, getPreparedReturns } from './preparedReturns';
import {
  ReturnRequestModal,
  type ReturnRequest,
  type ReturnRequestModalHandle,
} from './ReturnRequestModal';
import type { ReturnsPackage, ReturnsPackageItem } from './ReturnsPackage';

const DAMAGED = { reasonCode: 'products_and_shipping_box_are_damaged', reasonName: 'Damaged' };
const OLD_PHOTO: ReturnMediaFile = { type: 'part', name: 'old', path: 'uid/old.webp', time: 1 };
/**
 * Matches only the end of the path, since the deletion request may carry more in front of the
 * stored path.
 */
const OLD_PHOTO_DELETION = { path: expect.stringMatching(/old\.webp$/) };

let store: AppStore;
let profile: CustomerProfile;
let returns: SalesReturn[];
let prepared: ReturnsPackage;
let item: ReturnsPackageItem;
const onSaved = jest.fn();

async function open(request: ReturnRequest) {
  const sheet = createRef<ReturnRequestModalHandle>();
  const Page = () => (
    <ReturnRequestModal ref={sheet} isPreparedReturnsPage successUpdate={onSaved} />
  );
  renderScreen(Page, { store });
  // The handle exists only after rendering, and opening sets state, hence `act`.
  act(() => sheet.current?.openModal(request));
  // Editing an existing return skips the wait below, so such a test has to wait for the controls
  // it needs; `press` does that by finding its button asynchronously.
  if (request.formType === 'update') return;
  // The reason field is rendered only once the sheet has its photos and settings, and it may still
  // be disabled then.
  const reasons = await screen.findByRole('combobox', { name: 'Select reason' });
  await waitFor(() => expect(reasons).toBeEnabled());
}

const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));
async function choose(field: string, option: string | RegExp) {
  fireEvent.press(screen.getByRole('combobox', { name: field }));
  fireEvent.press(await screen.findByRole('radio', { name: option }));
  // Wait until the options are gone, or the next call could find a radio button of the previous
  // list.
  await waitFor(() => expect(screen.queryByRole('radio')).toBeNull());
}

const getPreparedItems = () => getPreparedReturns(profile.id).flatMap(({ items }) => items);
const getToast = () => store.getState().alert.timeoutAlertParams?.message;
const getQuantity = async () => (await screen.findByLabelText('Quantity')).props.value as string;
/**
 * Matching an array also compares its length, so an empty list means that nothing was deleted.
 * That case passes at the first check, so call it once the save has visibly ended.
 */
const expectDeletions = (deletions: object[]) =>
  waitFor(async () => {
    const requests = await backend.requests('/storage/');
    const deleted = requests.filter(({ method }) => method === 'DELETE');
    expect(deleted).toMatchObject(deletions);
  });

/** Puts another photo in the place of the stored one. */
async function replacePhoto() {
  await press('Delete Photo of the part 1');
  // The file has to be set before the press that asks for one. The deletion above comes first
  // because the tests expect the new photo to take position 1.
  standIns.setFiles([new File(['new'], 'new.webp', { type: 'image/webp' })]);
  await press('Add photo: Photo of the part');
  await screen.findByLabelText('Photo of the part 1');
}

async function pickVideo() {
  standIns.setFiles([new File(['new'], 'new.mp4', { type: 'video/mp4' })]);
  await press('UPLOAD NEW VIDEO');
  await screen.findByLabelText('New video');
}

beforeAll(async () => {
  const types = [{ type: 'part', title: 'Photo of the part', count: 2 }];
  // The configuration has to be on the backend before it is fetched and activated below. Its title
  // is the source of labels such as "Photo of the part 1".
  await backend.setRemoteConfig({ config_returns: { photo: { types } } });
  await remoteConfig.fetchAndActivate();
  const sendRequest = await requestAsCustomer(EMAILS.business);
  profile = (await sendRequest('GET', '/customer/profile')).body as CustomerProfile;
  returns = (await sendRequest('GET', `/sales/customer-returns/${profile.id}`))
    .body as SalesReturn[];
  const returnable = await sendRequest('GET', '/sales/sales-item/able-for-return');
  const [first] = returnable.body as [ReturnableSalesItem];
  // The reason is spread last, into the package and into its item, so that it replaces the
  // sample's and both agree.
  prepared = { ...samplePackage(profile.id, first), ...DAMAGED };
  item = { ...prepared.items[0]!, ...DAMAGED };
});

beforeEach(async () => {
  await backend.forgetRequests();
  onSaved.mockClear();
  // A new store has no toast left from an earlier test, which the checks of `getToast` rely on.
  store = createStore();
  await signIn(store, EMAILS.business);
  // The sheet shows the form for prepared returns only if the store has a profile.
  store.dispatch(getProfileInfoSuccess(profile));
});

// Prepared returns are kept outside the store, so a new store alone wouldn't remove them.
afterEach(() => changePreparedReturns(profile.id, () => []));

// With packs of 4, both 4 and 6 units have to go back whole, and the notice says so. From 8 units,
// two full packs, the field starts at one pack, 4. Single units bring no notice: 1 of 1 is filled
// in, while 3 leave the field empty.
test.each([
  { packQty: 4, canReturnQty: 6, quantity: '6', isWhole: true },
  { packQty: 4, canReturnQty: 4, quantity: '4', isWhole: true },
  { packQty: 4, canReturnQty: 8, quantity: '4', isWhole: false },
  { packQty: 1, canReturnQty: 1, quantity: '1', isWhole: false },
  { packQty: 1, canReturnQty: 3, quantity: '', isWhole: false },
])(
  'of $canReturnQty units in packs of $packQty, the first quantity is "$quantity"',
  async ({ quantity, isWhole, ...counts }) => {
    // The sheet selects a sole item by itself, so the quantity can be read without choosing one.
    await open({ formType: 'create', items: [{ ...item, ...counts }] });
    expect(await getQuantity()).toBe(quantity);
    const notice = screen.queryByText(/you can only return all delivered items/);
    expect(notice !== null).toBe(isWhole);
  },
);

test('one of several items has to be chosen, and is added only once', async () => {
  const other = {
    ...item,
    salesItemId: 1,
    warehouseName: 'Kaveri Auto',
    canReturnQty: 3,
    packQty: 1,
  };
  await open({ formType: 'create', items: [item, other] });
  // With two items nothing is selected yet, so there is no quantity to change.
  expect(await screen.findByRole('button', { name: 'Increase quantity' })).toBeDisabled();
  await press('ADD');
  expect(await screen.findAllByText('This field is required.')).toHaveLength(2);
  await choose('Select items to return', /^Kaveri Auto, .*, Qty: 3$/);
  // An item chosen from several is expected to start at 1, although a sole item with the same
  // counts starts empty in the table above.
  await waitFor(async () => expect(await getQuantity()).toBe('1'));
  await choose('Select reason', 'I no longer need the part');

  // Press twice at once, as a keyboard can.
  await press('ADD');
  await press('ADD');
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  // The length counts too: a second item from the second press would fail here.
  expect(getPreparedItems()).toMatchObject([{ salesItemId: other.salesItemId, qty: 1 }]);
});

test('a part that doesn’t fit can’t be added before its car is chosen', async () => {
  // Holds back the garage's response, so that the first press on ADD comes while the cars are
  // still unknown.
  await backend.misbehave({ path: '/customer/garage', isHeld: true });
  await open({ formType: 'create', items: [{ ...item, canReturnQty: 1 }] });
  await choose('Select reason', 'The part does not fit my car');
  await press('ADD');
  await backend.behave();
  await screen.findByRole('combobox', { name: 'Select car' });
  // The early press must not have added the item without a car, nor be carried out later when the
  // cars arrive.
  expect(getPreparedItems()).toEqual([]);
  await press('ADD');
  await screen.findByText('This field is required.');
  expect(onSaved).not.toHaveBeenCalled();
});

test('a replaced photo is deleted only once the change is saved on the device', async () => {
  const edited = { ...item, photos: [OLD_PHOTO] };
  // The package is stored with the same item that the sheet edits, so the save has an entry to
  // replace.
  changePreparedReturns(profile.id, () => [{ ...prepared, items: [edited] }]);
  await open({ formType: 'update-prepared-return', items: [edited] });
  await replacePhoto();

  // Lets the write to the device fail, so the stored return still refers to the old photo, which
  // therefore has to survive.
  const write = jest.spyOn(deviceStorage, 'save').mockImplementation(() => {
    throw new Error('No space left on device');
  });
  await press('SAVE');
  await waitFor(() => expect(write).toHaveBeenCalled());
  write.mockRestore();
  // The enabled button shows that the failed save has ended; only then does the check for
  // deletions mean anything.
  await waitFor(() => expect(screen.getByRole('button', { name: 'SAVE' })).toBeEnabled());
  await expectDeletions([]);

  await press('SAVE');
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  const photos = [{ name: expect.stringMatching(/_new\.webp$/) }];
  expect(getPreparedItems()).toMatchObject([{ photos }]);
  await expectDeletions([OLD_PHOTO_DELETION]);
});

test('an existing return keeps its photos if the new ones are refused', async () => {
  // Only the first upload is refused, so the second press on PROCEED can succeed with the same
  // sheet.
  await backend.misbehave({ path: '/return-item/photos', status: 500, times: 1 });
  // A return whose photos are null has to open like one without photos, offering to add one.
  await open({ formType: 'update', returnItem: { ...returns[0]!, photos: null } });
  await screen.findByRole('button', { name: 'Add photo: Photo of the part' });
  // `open` renders a page of its own, so the first has to go before the second appears.
  screen.unmount();
  const returnItem = { ...returns[0]!, photos: [OLD_PHOTO] };
  await open({ formType: 'update', returnItem });
  await replacePhoto();
  await press('PROCEED');
  await waitFor(() => expect(getToast()).toMatch(/^Something went wrong/));
  await expectDeletions([]);
  expect(onSaved).not.toHaveBeenCalled();

  await press('PROCEED');
  await waitFor(() => expect(onSaved).toHaveBeenCalled());
  expect(getToast()).toBe('Return was processed.');
  await expectDeletions([OLD_PHOTO_DELETION]);
});

test.each([
  ['/return-item/photos', replacePhoto],
  ['/unpack-video', pickVideo],
])('no error is shown if the session expires before the response of %s', async (path, pick) => {
  await backend.misbehave({ path, isProcessed: true, isHeld: true });
  await open({ formType: 'update', returnItem: { ...returns[0]!, photos: [OLD_PHOTO] } });
  await pick();
  await press('PROCEED');
  // The request has to reach the backend before the logout, otherwise no response would be
  // outstanding when the session ends.
  await waitFor(async () => expect(await backend.requests(path)).toHaveLength(1));
  await act(async () => {
    await store.dispatch(logout(true));
    await waitForRequests(store);
  });
  expect(getToast()).toBeUndefined();
});
