import type { ComponentProps } from 'react';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { TextLink } from '@/ui/TextLink';
import { NumberPlateForm } from './NumberPlateForm';
import type { PlateSearch } from './useNumberPlateSearch';

interface Props extends Pick<
  ComponentProps<typeof NumberPlateForm>,
  'categoryId' | 'openSignInModalRef' | 'onSelectCarManually'
> {
  search: PlateSearch;
  /** Called with true when the lookup of the plate starts, and with false when it ends. */
  onLoading?: (isLoading: boolean) => void;
}

/** The form for a number plate, with a link to reset it once its car was found. */
export function NumberPlateEntry({ search, onLoading, ...form }: Props) {
  const { numberPlate, numberPlateCar, question, isSearching } = search;
  const followLookup = (isLoading: boolean) => {
    onLoading?.(isLoading);
    if (isLoading) search.forgetCar();
  };
  return (
    <>
      <NumberPlateForm
        {...form}
        numberPlate={numberPlate}
        successGetCarByNumberPlate={search.setSearchNumberPlateData}
        setLoadingGetCarByNumberPlate={followLookup}
      />
      {numberPlateCar && (
        <TextLink title="Reset number plate" onPress={search.resetNumberPlateForm} />
      )}
      {isSearching && !question?.options.length && <LoadingPlaceholder height={210} />}
    </>
  );
}
