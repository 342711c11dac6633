/** Android and browsers read a live region out by themselves. */
export const announce = (_message: string): void => undefined;
