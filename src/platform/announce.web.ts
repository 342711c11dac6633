/** Browsers announce elements with `role="alert"` or `aria-live` themselves. */
export const announce = (_text: string): void => undefined;
