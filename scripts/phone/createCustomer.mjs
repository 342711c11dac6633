const TIMEOUT_MS = 180_000;

/** A customer who uses the phone. Each action first waits until it is possible, or calls `fail`. */
export function createCustomer(phone, fail) {
  let step = 'starting';

  async function waitFor(what, find) {
    step = `waiting for ${what}`;
    const end = Date.now() + TIMEOUT_MS;
    for (;;) {
      const found = find();
      if (found) return found;
      if (Date.now() > end) fail(`Timed out after ${TIMEOUT_MS} ms.`);
      await new Promise((resolve) => setTimeout(resolve, 20));
    }
  }
  /** Waits for a control with this name. */
  const see = (name) => waitFor(name, () => phone.find(name));
  const press = async (name) => phone.press(await see(name));

  return {
    getStep: () => step,
    waitFor,
    see,
    press,
    type: async (name, text) => phone.type(await see(name), text),
    /** Waits for a text. */
    read: (text) => waitFor(text, () => phone.texts().includes(text)),
    arriveAt: (screen) => waitFor(screen, () => phone.screens().at(-1) === screen),
    async goBack() {
      if (phone.isIphone) await press('Back');
      else phone.emit('hardwareBackPress');
    },
    /** Signs out, and opens the page to sign in. */
    async leaveAccount() {
      for (const name of ['Menu', 'Logout', 'Sign In']) await press(name);
    },
  };
}
