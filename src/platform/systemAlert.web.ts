import type { SystemAlert } from './systemAlert';

export const systemAlert: SystemAlert = {
  show: (title, message) => globalThis.alert?.(`${title}\n\n${message}`),
};
