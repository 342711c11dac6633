import { useState } from 'react';
import { navigate } from '@/api/navigationService';
import type { SearchMethod } from '@/features/search/SearchSheets';
import { useAppDispatch } from '@/store/hooks';
import { setSmartSearchVisibility } from '@/store/smartSearchActions';
import { CustomDrawerItem } from './CustomDrawerItem';
import { openFromMenu } from './openFromMenu';

interface Props {
  onOpenSheet: (sheet: SearchMethod) => void;
}

/** The ways to search for parts. */
export function SearchByEntries({ onOpenSheet }: Props) {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);

  const search = (rowName: string, open: () => void) => () => {
    openFromMenu(rowName, open);
    setIsOpen(false);
  };

  return (
    <>
      <CustomDrawerItem
        label="Search by"
        icon="search"
        collapsed={!isOpen}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <>
          <CustomDrawerItem
            secondary
            label="Text"
            onPress={search('Direct Search', () => dispatch(setSmartSearchVisibility(true)))}
          />
          <CustomDrawerItem
            secondary
            label="Car"
            onPress={search('Search by Car', () => onOpenSheet('vehicle'))}
          />
          <CustomDrawerItem
            secondary
            label="Photo"
            onPress={search('Search by Photo', () => onOpenSheet('photo'))}
          />
          <CustomDrawerItem
            secondary
            label="Number Plate"
            onPress={search('Search by Number Plate', () => onOpenSheet('numberPlate'))}
          />
          <CustomDrawerItem
            secondary
            label="Categories"
            onPress={search('Search by Categories', () =>
              navigate('Home', { scrollToCategories: true }),
            )}
          />
        </>
      )}
    </>
  );
}
