/*
 * Puts the sheets for a car and for a photo side by side, steered by one value that names the open
 * sheet. The photo sheet answers through the same callback: opening reports its name, closing
 * reports null.
 */
import type { ComponentProps } from 'react';
import { CarSearchSheets } from '@/features/vehicles/CarSearchSheets';
import { SearchByPhotoModal } from './SearchByPhotoModal';

export type SearchMethod = 'vehicle' | 'photo' | 'numberPlate';

interface Props extends Pick<
  ComponentProps<typeof CarSearchSheets>,
  'plateSheet' | 'shouldOpenHomePopup'
> {
  /** The open sheet. */
  sheet: SearchMethod | null;
  onChange: (sheet: SearchMethod | null) => void;
}

/** The sheets that search without words. */
export const SearchSheets = (props: Props) => (
  <>
    <CarSearchSheets {...props} />
    <SearchByPhotoModal
      visible={props.sheet === 'photo'}
      setVisible={(visible) => props.onChange(visible ? 'photo' : null)}
    />
  </>
);
