/** The width of the side menu. */
export const DRAWER_WIDTH = 265;

/** The height of the main header below the status bar. */
export const NAVIGATION_HEADER_HEIGHT = 56;
