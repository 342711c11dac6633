import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { remoteConfig } from '@/platform/remoteConfig';
import { useRemoteConfig } from '@/platform/useRemoteConfig';
import { getCampaignEntries, getFaqEntry } from './remoteEntries';

/** Undefined if the value is missing or invalid JSON: the menu then keeps its current entries. */
function readJson(key: string): string | undefined {
  const text = remoteConfig.getString(key);
  try {
    JSON.parse(text);
    return text;
  } catch {
    return undefined;
  }
}

const readCampaigns = (known = 'null') =>
  readJson(REMOTE_CONFIG_KEYS.CONFIG_CAMPAIGN_LINKS) ?? known;
const readFaq = (known = 'null') => readJson('config_faq_link') ?? known;

/**
 * The menu entries that are configured remotely, read again with each change of the menu's state.
 * The hook's state is their JSON text, so that unchanged entries cause no re-render.
 */
export function useRemoteEntries(menuState: object) {
  const campaigns = useRemoteConfig(readCampaigns, menuState);
  const faq = useRemoteConfig(readFaq, menuState);

  return {
    campaigns: getCampaignEntries(JSON.parse(campaigns)),
    faq: getFaqEntry(JSON.parse(faq)),
  };
}
