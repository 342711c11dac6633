/** A browser's window keeps the focus as long as it is there: what she types next would be lost. */
export const WINDOW_LEAVING = 'none';
