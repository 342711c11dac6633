import type { Facebook } from './facebook';
import { recorder } from './recorder.web';
import { askForPerson } from './socialDialog.web';

export const facebook: Facebook = {
  initialize: () => recorder.record('facebook', 'initialize'),

  logEvent: (name, value, parameters) =>
    recorder.record('facebook', 'logEvent', name, value, parameters),
  logPurchase: (amount, currency, parameters) =>
    recorder.record('facebook', 'logPurchase', amount, currency, parameters),
  setUserId: (id) => recorder.record('facebook', 'setUserId', id),
  setUserData: (data) => recorder.record('facebook', 'setUserData', data),
  clearUserData: () => recorder.record('facebook', 'clearUserData'),

  async logIn() {
    const person = await askForPerson('facebook');
    return {
      isCancelled: !person,
      token: person && { accessToken: person.token, userID: person.id },
    };
  },
  logOut: () => recorder.record('facebook', 'logOut'),
};
