import { useSyncExternalStore } from 'react';

export interface LinkEmailQuestion {
  /** The address that the link was sent to. */
  email: string;
  answer: (isConfirmed: boolean) => void;
}

let question: LinkEmailQuestion | null = null;
const listeners = new Set<() => void>();

function setQuestion(next: LinkEmailQuestion | null) {
  question = next;
  listeners.forEach((listener) => listener());
}

/**
 * Asks the customer to type the address of a sign-in link that another device requested. Resolves to false if
 * they cancel. An attacker may have sent the link, to make them shop in the attacker's account.
 */
export function confirmLinkEmail(email: string): Promise<boolean> {
  question?.answer(false);
  return new Promise((resolve) => {
    const answer = (isConfirmed: boolean) => {
      setQuestion(null);
      resolve(isConfirmed);
    };
    setQuestion({ email, answer });
  });
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export const useLinkEmailQuestion = () => useSyncExternalStore(subscribe, () => question);
