import { useState } from 'react';
import { navigateByUrl } from '@/api/navigateByUrl';
import { WEBSITE_HOST } from '@/config/constants';
import { useAppDispatch } from '@/store/hooks';
import { CustomDrawerItem } from './CustomDrawerItem';
import { openFromMenu } from './openFromMenu';
import { throttlePress } from './throttlePress';

const BUSY_MS = 500;

export function SpecialOfferEntries() {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);

  const show = (rowName: string, path: string) => () => {
    const open = () => void dispatch(navigateByUrl({ url: `${WEBSITE_HOST}${path}` }));
    throttlePress(BUSY_MS, () => openFromMenu(rowName, open));
  };

  return (
    <>
      <CustomDrawerItem
        label="Special Offers"
        icon="special_offer"
        collapsed={!isOpen}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <>
          <CustomDrawerItem
            secondary
            label="Damaged Parts"
            onPress={show('damaged parts', '/damaged_parts/')}
          />
          <CustomDrawerItem
            secondary
            label="Best Offers"
            onPress={show('best offers', '/best_offers/')}
          />
        </>
      )}
    </>
  );
}
