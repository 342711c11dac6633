import type { UnixTime } from '@/api/records/orders';
import { formatDate } from '@/ui/formatDate';

const toDate = (time: UnixTime) => new Date(time * 1000);

/** Formats a date, such as "05 Mar'24". */
export const formatDay = (time: UnixTime) => formatDate(toDate(time), "DD MMM'YY");

/** Formats a date with its time, such as "05 Mar'24 18:05". */
export const formatDateTime = (time: UnixTime) => formatDate(toDate(time), "DD MMM'YY HH:mm");
