import { settings } from '@/config/settings';

/** A menu entry that the marketplace has set in the remote configuration. */
export interface CampaignLink {
  label: string;
  /** Missing where the entry only opens a submenu. */
  href?: string;
  isOpenInApp: boolean;
  /** The source of an SVG drawing. */
  icon?: string;
}

export interface CampaignEntry extends CampaignLink {
  children: CampaignLink[];
}

const FAQS = { label: 'FAQs', url: `https://help.${settings.MAIN_DOMAIN}/support/solutions` };

type Item = Partial<Record<string, unknown>>;

const isFilled = (value: unknown): value is string => typeof value === 'string' && value !== '';
const isItem = (value: unknown): value is Item => typeof value === 'object' && value !== null;
const toItems = (value: unknown): Item[] => (Array.isArray(value) ? value.filter(isItem) : []);

/** An entry has to be switched on, and to lead either to a page or to a submenu. */
const validateCampaignLinksItem = ({ show, label, href, child }: Item) =>
  show === true && isFilled(label) && isFilled(href) !== toItems(child).length > 0;

const toLink = ({ label, href, isOpenInApp, iconMobile, icon }: Item): CampaignLink => ({
  label: String(label),
  href: isFilled(href) ? href : undefined,
  isOpenInApp: isOpenInApp === true,
  icon: [iconMobile, icon].find(isFilled),
});

/** The entries that can be shown, out of whatever the configuration holds. */
export const getCampaignEntries = (config: unknown): CampaignEntry[] =>
  toItems(config)
    .filter(validateCampaignLinksItem)
    .map((item) => ({
      ...toLink(item),
      children: toItems(item.child).filter(validateCampaignLinksItem).map(toLink),
    }));

/** Undefined if the entry isn't configured. A missing label or URL is replaced by the default. */
export function getFaqEntry(config: unknown) {
  if (!config) return undefined;
  const { label, url } = isItem(config) ? config : {};
  return {
    label: isFilled(label) ? label : FAQS.label,
    url: isFilled(url) ? url : FAQS.url,
  };
}
