/** Whether a list follows the `autoscrollToTopThreshold` of `maintainVisibleContentPosition`. */
export const FOLLOWS_SCROLL_THRESHOLD = true;
