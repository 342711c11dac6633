/** A link as logs and reports may hold it: what follows the path can sign somebody in. */
export const redactUrl = (url: string): string =>
  url.replace(/[?#].*$/s, '').replace(/\/\/[^/]*@/, '//');
