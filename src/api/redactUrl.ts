/** Makes a URL safe for logs: its query, hash or credentials may hold a sign-in token. */
export const redactUrl = (url: string): string =>
  url.replace(/[?#].*$/s, '').replace(/\/\/[^/]*@/, '//');
