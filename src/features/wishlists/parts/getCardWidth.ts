/** What a screen leaves free at its sides. */
const MARGIN = 15;
/** Between two cards, and between their rows. */
export const CARD_GAP = 20;

/** How wide each of two cards beside each other is. */
export const getCardWidth = (window: { width: number }) =>
  (window.width - 2 * MARGIN - CARD_GAP) / 2;
