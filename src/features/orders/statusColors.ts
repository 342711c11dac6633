/** Behind the status of an order or of an item of it. Other statuses have no colour. */
export const STATUS_COLORS: Record<string, string | undefined> = {
  New: '#91e5fd',
  Processing: '#fdf391',
  Completed: '#91fdcb',
};
