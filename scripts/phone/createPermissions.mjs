/**
 * Mocks the native module that asks for permissions. `prompt` covers the app with the system's question, which
 * the customer answers with `answers.permission`.
 */
export function createPermissions({ answers, prompt, isIphone }) {
  const asked = new Set();

  /** On Android, "denied" may also mean "blocked": only a request tells. */
  async function check(permission) {
    const status = asked.has(permission) ? answers.permission : 'denied';
    return status === 'blocked' && !isIphone ? 'denied' : status;
  }
  async function request(permission) {
    if (!asked.has(permission)) await prompt();
    asked.add(permission);
    return answers.permission;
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
