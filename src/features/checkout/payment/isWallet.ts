/** Whether a way to pay, by its id or its code, is the customer's own wallet. */
export const isWallet = (provider?: string | null) => provider?.includes('tarvel_wallet') ?? false;
