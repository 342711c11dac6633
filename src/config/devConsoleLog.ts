/**
 * Called in many places with values that must never be written down, tokens and one-time links
 * among them. It writes nowhere, on purpose.
 */
export function devConsoleLog(_label: string, _value?: unknown): void {}
