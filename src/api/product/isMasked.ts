/** The backend puts "..." for a piece of the number if the customer hasn't paid to see it. */
export const isMasked = (partNumber?: string) => partNumber?.includes('...') ?? false;
