import type { Page } from '@playwright/test';
import type { BackendControl } from '../backend/BackendControl';
import { EMAILS } from '../backend/seeds/customers';
import type { CustomerProfile } from '../src/api/records/customer';
import type { ReturnableSalesItem } from '../src/api/records/returns';
import { samplePackage } from '../test/samplePackage';
import { expect } from './journey';
import type { PickedFile } from './pickFile';
import { startSignedIn } from './startSignedIn';

export const CREATE_RETURN = '/v3/customer/api/sales/sales-return';

/** Opens the prepared returns from the list of orders. */
export async function openPreparedReturns(page: Page) {
  await page.getByRole('button', { name: 'Return Items' }).tap();
  await expect(page.getByRole('heading', { name: 'Prepared Returns' })).toBeVisible();
}

/**
 * Starts the app with a prepared return for each of these parts, and opens the prepared returns. Their pickup
 * address is one that the customer no longer has.
 */
export async function startWithPrepared(page: Page, backend: BackendControl, names: string[]) {
  const token = await startSignedIn(page, backend, EMAILS.business);
  const request = async <Content>(path: string) => {
    const url = `${backend.url}/marketplace/v1/customer/api${path}`;
    const response = await fetch(url, { headers: { Authorization: `Bearer ${token}` } });
    return (await response.json()) as Content;
  };
  const { id } = await request<CustomerProfile>('/customer/profile');
  const returnable = await request<ReturnableSalesItem[]>('/sales/sales-item/able-for-return');
  const packages = names.map((name) => {
    const found = returnable.find(({ partName }) => partName.startsWith(name));
    if (!found) throw new Error(`No ${name} can be returned`);
    const { shippingAddress: current } = found;
    const shippingAddress = current && { ...current, addressLine: '5 Old Mill Lane' };
    return samplePackage(id, { ...found, shippingAddress });
  });
  await page.addInitScript((saved) => {
    const key = 'mmkv.default\\prepared-returns';
    // After a reload, keep what the app has saved.
    if (!localStorage.getItem(key)) localStorage.setItem(key, saved);
  }, JSON.stringify(packages));
  const orders = `${backend.url}/u/profile/order/list`;
  await page.goto(`/?link=${encodeURIComponent(orders)}`);
  await openPreparedReturns(page);
}

/** Records a short video in the page, as the repository has no video file. */
export async function recordVideo(page: Page): Promise<PickedFile> {
  const content = await page.evaluate(async () => {
    const canvas = document.createElement('canvas');
    const context = canvas.getContext('2d');
    const recorder = new MediaRecorder(canvas.captureStream(), { mimeType: 'video/webm' });
    const chunks: Blob[] = [];
    recorder.addEventListener('dataavailable', ({ data }) => chunks.push(data));
    const isWhole = new Promise((resolve) => recorder.addEventListener('stop', resolve));
    recorder.start(100);
    // Draw until the first data arrives: on a busy machine the recording starts late.
    while (chunks.every(({ size }) => size === 0)) {
      context?.fillRect(0, 0, 300 * Math.random(), 100);
      await new Promise(requestAnimationFrame);
    }
    recorder.stop();
    await isWhole;
    return [...new Uint8Array(await new Blob(chunks).arrayBuffer())];
  });
  return { name: 'unpacking.webm', mimeType: 'video/webm', buffer: Buffer.from(content) };
}
