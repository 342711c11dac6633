// Delays of the app, in one file because tests have to wait them out.

/** A link or push notification opens its screen after this delay, in which open sheets close. */
export const LINK_TRANSITION_MS = 800;

/** How long a sheet takes to close. Only then may the next sheet or screen open. */
export const SHEET_CLOSING_MS = 500;

/** How long a control ignores further presses after the first. */
export const PRESS_GUARD_MS = 1000;

/** The same for the header's back arrow: shorter, so that several taps lead back several pages. */
export const ARROW_GUARD_MS = 300;

/** The customer isn't told of a connection loss that is shorter than this. */
export const OFFLINE_CHECK_MS = 1000;

/** Time-out for the wallet balance: all payment providers wait for it, though only one needs it. */
export const WALLET_TIMEOUT_MS = 10_000;
