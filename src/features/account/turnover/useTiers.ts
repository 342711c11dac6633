import { remoteConfig } from '@/platform/remoteConfig';
import { useRemoteConfig } from '@/platform/useRemoteConfig';

/** A business customer's discount level. */
export interface Tier {
  tier: number;
  /** What she has to order in a month for it, in paise. */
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

/** The discount levels as the marketplace has set them. With each change of `occasion` it is asked anew. */
export const useTiers = (occasion?: unknown): Tier[] =>
  parseTierMinimalAmount(
    useRemoteConfig(() => remoteConfig.getString('config_tier_minimal_amount'), occasion),
  );
