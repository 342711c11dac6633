let continuation: (() => void) | undefined;

/**
 * Calls `next` once the signed-in customer has signed in again, with a link from an e-mail. Returns a cancel
 * function.
 */
export function awaitSignInLink(next: () => void): () => void {
  continuation = next;
  return () => {
    continuation = undefined;
  };
}

/** Continues the screen that called `awaitSignInLink`. Returns whether there was one. */
export function continueAfterLink(): boolean {
  continuation?.();
  return continuation !== undefined;
}
