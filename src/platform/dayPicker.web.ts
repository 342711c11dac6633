import { askInDialog } from './askInDialog.web';
import type { DayPicker } from './dayPicker';
import { standInState } from './standIns.web';

export const dayPicker: DayPicker = {
  async pick({ initial, earliest = '', latest = '' }) {
    if (standInState.day !== undefined) return standInState.day;
    if (!globalThis.document?.body) return null;
    const field = document.createElement('input');
    const today = new Date().toLocaleDateString('sv');
    Object.assign(field, { type: 'date', min: earliest, max: latest, value: initial ?? today });
    field.setAttribute('aria-label', 'Day');
    field.style.font = 'inherit';
    const answer = await askInDialog({ title: 'Choose a day', field, buttons: ['OK', 'CANCEL'] });
    return answer === 'OK' && field.validity.valid && field.value ? field.value : null;
  },
};
