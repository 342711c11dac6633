let goOn: (() => void) | undefined;

/**
 * Has a screen go on once its customer, who is signed in, has signed in again with a link from an
 * e-mail. Gives how to call that off.
 */
export function awaitSignInLink(next: () => void): () => void {
  goOn = next;
  return () => {
    goOn = undefined;
  };
}

/** Answers whether a screen was waiting. */
export function continueAfterLink(): boolean {
  goOn?.();
  return goOn !== undefined;
}
