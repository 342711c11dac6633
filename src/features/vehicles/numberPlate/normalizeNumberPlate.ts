/** A number plate as it is looked up: capital letters and digits only, "dl 1aa-2345" as "DL1AA2345". */
export function normalizeNumberPlate(text = ''): string {
  const typed = text.trim().toUpperCase();
  // A lone hyphen stays, so that the field doesn't seem to ignore the customer.
  return typed.replace(/[^A-Z\d]/g, '') || typed;
}
