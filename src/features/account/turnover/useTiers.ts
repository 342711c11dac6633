import { remoteConfig } from '@/platform/remoteConfig';
import { useRemoteConfig } from '@/platform/useRemoteConfig';

/** A business customer's discount level. */
export interface Tier {
  tier: number;
  /** The monthly turnover needed for the level, in paise. */
  amount: number;
}

export function parseTierMinimalAmount(text: string): Tier[] {
  try {
    const tiers: unknown = JSON.parse(text);
    return Array.isArray(tiers) ? tiers : [];
  } catch {
    return [];
  }
}

/** The discount levels from the remote configuration, which is refetched when `occasion` changes. */
export const useTiers = (occasion?: unknown): Tier[] =>
  parseTierMinimalAmount(
    useRemoteConfig(() => remoteConfig.getString('config_tier_minimal_amount'), occasion),
  );
