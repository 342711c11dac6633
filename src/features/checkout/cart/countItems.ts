export const countItems = (count: number) => `${count} item${count > 1 ? 's' : ''}`;
