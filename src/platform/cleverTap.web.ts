import type { InboxMessage } from '@/api/records/inbox';
import type { CleverTap, CleverTapProperties } from './cleverTap';
import { deviceInfo } from './deviceInfo';
import { localBackendUrl } from './localBackendUrl';
import { recorder } from './recorder.web';
import { standInState } from './standIns.web';

const profile: CleverTapProperties = {};

async function fetchInbox<Reply>(path: string, method = 'GET'): Promise<Reply> {
  const response = await fetch(`${localBackendUrl}/engagement/inbox${path}`, { method });
  if (!response.ok) throw new Error(`The inbox answered ${response.status}`);
  return response.json();
}

const getInboxMessages = () => fetchInbox<InboxMessage[]>('');
const getUnreadInboxMessages = async () =>
  (await getInboxMessages()).filter((message) => !message.isRead);

export const cleverTap: CleverTap = {
  setDebugLevel: () => undefined,
  enableDeviceNetworkInfoReporting: () => undefined,
  getId: async () => `engagement-id-of-${deviceInfo.uniqueId}`,
  getInitialUrl: async () => standInState.settings.initialPushUrl ?? null,
  setPushToken: (token) => recorder.record('cleverTap', 'setPushToken', token),

  recordEvent: (name, properties) => recorder.record('cleverTap', 'recordEvent', name, properties),
  recordScreenView: (name) => recorder.record('cleverTap', 'recordScreenView', name),
  setProfile(properties) {
    recorder.record('cleverTap', 'setProfile', properties);
    Object.assign(profile, properties);
  },
  getProfileProperty: async (name) => profile[name] ?? null,

  suspendInAppNotifications: () => recorder.record('cleverTap', 'suspendInAppNotifications'),
  resumeInAppNotifications: () => recorder.record('cleverTap', 'resumeInAppNotifications'),

  initializeInbox: () => undefined,
  getInboxMessages,
  getUnreadInboxMessages,
  getUnreadInboxMessageCount: async () => (await getUnreadInboxMessages()).length,
  async markAllInboxMessagesRead() {
    await fetchInbox('/read', 'POST');
  },
  reportInboxMessageViewed(id) {
    recorder.record('cleverTap', 'reportInboxMessageViewed', id);
  },
  reportInboxMessageClicked: (id) => recorder.record('cleverTap', 'reportInboxMessageClicked', id),
};
