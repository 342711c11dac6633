import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigateByUrl } from '@/api/navigateByUrl';
import { navigate } from '@/api/navigationService';
import { useAppDispatch } from '@/store/hooks';
import { CustomDrawerItem } from './CustomDrawerItem';
import { openFromMenu } from './openFromMenu';
import type { CampaignEntry, CampaignLink } from './remoteEntries';

function CampaignRow({ label, icon, href, isOpenInApp }: CampaignLink) {
  const dispatch = useAppDispatch();
  const open = () => {
    if (!href) return;
    if (isOpenInApp) navigate('InAppBrowser', { url: href });
    else void dispatch(navigateByUrl({ url: href }));
  };
  return (
    <CustomDrawerItem label={label} iconApi={icon} onPress={() => openFromMenu(label, open)} />
  );
}

function CampaignSubmenu({ label, icon, children }: CampaignEntry) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <CustomDrawerItem
        label={label}
        iconApi={icon}
        collapsed={!isOpen}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <View style={styles.children}>
          {children.map((link) => (
            <CampaignRow key={link.label} {...link} />
          ))}
        </View>
      )}
    </>
  );
}

/** The menu entries that the marketplace has set in the remote configuration. */
export function CampaignEntries({ entries }: { entries: CampaignEntry[] }) {
  return entries.map((entry) =>
    entry.children.length > 0 ? (
      <CampaignSubmenu key={entry.label} {...entry} />
    ) : (
      <CampaignRow key={entry.label} {...entry} />
    ),
  );
}

const styles = StyleSheet.create({ children: { paddingLeft: 40 } });
