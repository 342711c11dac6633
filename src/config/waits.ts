// Waits that tests have to outlast before they can say that nothing has happened.

/** A link or a message leads on when open sheets have closed themselves. */
export const LINK_TRANSITION_MS = 800;

/** What follows a sheet comes when the sheet is gone. */
export const SHEET_CLOSING_MS = 500;

/** A control that was pressed takes no second press for so long. */
export const PRESS_GUARD_MS = 1000;

/** The header's arrow takes quicker taps than others, as each leads back one page. */
export const ARROW_GUARD_MS = 300;

/** A lost connection that comes back sooner isn't told. */
export const OFFLINE_CHECK_MS = 1000;

/** All ways to pay wait for the balance of her wallet, which only one of them needs. */
export const WALLET_TIMEOUT_MS = 10_000;
