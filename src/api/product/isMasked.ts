/** Part of a number is held back from customers who haven't paid for it. */
export const isMasked = (partNumber?: string) => partNumber?.includes('...') ?? false;
