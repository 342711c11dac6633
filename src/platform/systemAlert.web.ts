import { askInDialog } from './askInDialog.web';
import { recorder } from './recorder.web';
import { standInState } from './standIns.web';
import type { SystemAlert } from './systemAlert';

export const systemAlert: SystemAlert = {
  show: (title, message) => globalThis.alert?.(`${title}\n\n${message}`),
  async ask(title, message, buttons) {
    recorder.record('systemAlert', 'ask', title, message, buttons);
    const preset = buttons.find((button) => button === standInState.alertAnswer);
    return preset ?? askInDialog({ title, text: message, buttons });
  },
};
