/*
 * Joins the first and last name, leaving out an empty one.
 */
import type { OrderAddress } from '@/api/records/orders';

export const getContactName = ({ contactFirstName, contactLastName }: OrderAddress): string =>
  [contactFirstName, contactLastName].filter(Boolean).join(' ');
