import type { AddressCheckResult } from '@/api/records/customer';

/** The error text for a GST number that the shop refuses; undefined for a valid one. */
export function getGstError(result: AddressCheckResult): string | undefined {
  if (result.gst_unique === false) return 'GST number is not unique';
  if (result.gst_valid === false) return 'Wrong GST';
  if (result.gst_belong_state === false) return 'GST number does not match the state';
  return undefined;
}
