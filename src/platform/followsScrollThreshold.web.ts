export const FOLLOWS_SCROLL_THRESHOLD = false;
