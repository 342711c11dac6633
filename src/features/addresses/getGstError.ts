import type { AddressCheckResult } from '@/api/records/customer';

/** Why the server doesn't take a GST number, if so. */
export function getGstError(result: AddressCheckResult): string | undefined {
  if (result.gst_unique === false) return 'GST number is not unique';
  if (result.gst_valid === false) return 'Wrong GST';
  if (result.gst_belong_state === false) return 'GST number does not match the state';
  return undefined;
}
