/*
 * Shows the list items used for choosing a car, one below the other in their states: with an
 * image, without one, loading, and with or without an icon. Presses do nothing here.
 */
import { SelectedFilterListItem } from '@/features/vehicles/SelectedFilterListItem';
import { SmartSearchListItem } from '@/features/vehicles/SmartSearchListItem';
import { Example } from './Example';

/**
 * Carries no image, so that each example adds its own or `null`.
 */
const OPTION = { content: 'Swift III 1.2 VVT/Petrol/K12M/BS4 2011 - 2017', action: { select: '' } };
const ignore = () => {};

export function CarsPage() {
  return (
    <>
      <Example title="SmartSearchListItem">
        <SmartSearchListItem
          item={{ ...OPTION, image: '/media/category/filter.svg' }}
          onPress={ignore}
        />
        <SmartSearchListItem item={{ ...OPTION, image: null }} onPress={ignore} />
        <SmartSearchListItem loading item={{ ...OPTION, image: null }} onPress={ignore} />
      </Example>
      <Example title="SelectedFilterListItem">
        <SelectedFilterListItem value="Maruti Suzuki" onPress={ignore} />
        <SelectedFilterListItem icon value="Maruti Suzuki Swift" onPress={ignore} />
      </Example>
    </>
  );
}
