/**
 * Mocks the native module that asks for permissions. `prompt` covers the app with the system's question, which
 * the customer answers with `answers.permission`.
 */
export function createPermissions({ answers, prompt, isIphone }) {
  const statuses = new Map();

  /** On Android, "denied" may also mean "blocked": only a request tells. */
  async function check(permission) {
    const status = statuses.get(permission) ?? 'denied';
    return status === 'blocked' && !isIphone ? 'denied' : status;
  }
  async function request(permission) {
    // Both systems stop asking once the answer is final.
    if (!statuses.has(permission)) {
      await prompt();
      statuses.set(permission, answers.permission);
    }
    return statuses.get(permission);
  }
  /** One after the other, as each may show a question. */
  async function forEach(permissions, ask) {
    const results = {};
    for (const permission of permissions) results[permission] = await ask(permission);
    return results;
  }

  return {
    RNPermissions: {
      check,
      request,
      checkMultiple: (permissions) => forEach(permissions, check),
      requestMultiple: (permissions) => forEach(permissions, request),
    },
  };
}
