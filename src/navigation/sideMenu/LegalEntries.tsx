import { useState } from 'react';
import { navigateByUrl } from '@/api/navigateByUrl';
import { navigate } from '@/api/navigationService';
import { WEBSITE_HOST } from '@/config/constants';
import { CONTACTS_TITLE } from '@/features/support/contactsTitle';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { CustomDrawerItem } from './CustomDrawerItem';
import { openFromMenu } from './openFromMenu';
import { throttlePress } from './throttlePress';

const BUSY_MS = 1000;

const page = (label: string, slug: string) => ({
  label,
  url: `${WEBSITE_HOST}/pages/static/${slug}/`,
});

const PAGES = [
  page('Discovery Points', 'tarvel_discovery_program'),
  page('tarvel API Solution', 'tarvel_api'),
  page('About Us', 'about'),
  page('Careers', 'careers'),
  page('Become a Vendor', 'become_a_vendor_on_tarvel'),
  page('Suppliers Relations', 'suppliers-relations'),
  page('Return Policy', 'return-policy'),
  page('Privacy Policy', 'privacy-policy'),
  page('Disclaimer', 'disclaimer'),
  page('Terms of Use', 'terms-of-use'),
  page('Buyers Policy', 'buyer_terms_and_conditions'),
  page('Seller Policy', 'seller_terms'),
  page('Anti-corruption Policy', 'anti_corruption_policy'),
  page('Investor Relations', 'investor_relations'),
];

interface Props {
  faq?: { label: string; url: string };
}

/** Help, and what the marketplace has to tell about itself. */
export function LegalEntries({ faq }: Props) {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const canRemoveAccount = useAppSelector(selectUserProfile)?.allowSelfRemove === true;

  const row = (label: string, open: () => void) => (
    <CustomDrawerItem
      secondary
      key={label}
      label={label}
      onPress={() => throttlePress(BUSY_MS, () => openFromMenu(label, open))}
    />
  );
  const linkRow = ({ label, url }: (typeof PAGES)[number]) =>
    row(label, () => void dispatch(navigateByUrl({ url })));

  return (
    <>
      <CustomDrawerItem
        label="Legal & Others"
        icon="info"
        collapsed={!isOpen}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <>
          {row('Contact Us', () => navigate('Contacts', CONTACTS_TITLE))}
          {faq && linkRow(faq)}
          {PAGES.map(linkRow)}
          {canRemoveAccount && row('Remove Account', () => navigate('RemoveAccount'))}
        </>
      )}
    </>
  );
}
