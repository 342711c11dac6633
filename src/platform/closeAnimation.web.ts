/** No animation in a browser: the closing modal would keep the focus, and typed text would be lost. */
export const CLOSE_ANIMATION = 'none';
