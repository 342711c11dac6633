/** The background colours for the statuses of orders and their items. Other statuses have none. */
export const STATUS_COLORS: Record<string, string | undefined> = {
  New: '#91e5fd',
  Processing: '#fdf391',
  Completed: '#91fdcb',
};
