import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import { toAnalyticsEvent, type DataLayerPush } from './toAnalyticsEvent';

/** The tag manager's container reads the events that Firebase Analytics logs. */
export interface TagManager {
  push(data: DataLayerPush): Promise<void>;
}

export const tagManager: TagManager = {
  async push(data) {
    const { name, parameters } = toAnalyticsEvent(data);
    await logEvent(getAnalytics(), name, parameters);
  },
};
