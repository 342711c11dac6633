/** How a window over the whole screen leaves. */
export const WINDOW_LEAVING = 'fade';
