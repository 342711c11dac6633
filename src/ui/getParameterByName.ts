import { decodeText } from './decodeText';

/** The first value of a link's query parameter: null when the link lacks it, "" when it has no value. */
export function getParameterByName(name: string, url: string): string | null {
  const literalName = name.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
  const match = new RegExp(`[?&]${literalName}(?:=([^&#]*)|[&#]|$)`).exec(url);
  if (!match) return null;
  return decodeText((match[1] ?? '').replace(/\+/g, ' '));
}
