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
  /** Told while the plate is being looked up. */
  onLoading?: (isLoading: boolean) => void;
}

/** The field for a number plate, and the way to begin anew once its car was found. */
export function NumberPlateEntry({ search, onLoading, ...form }: Props) {
  const { numberPlate, numberPlateCar, question, isAsking } = search;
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
      {isAsking && !question?.options.length && <LoadingPlaceholder height={210} />}
    </>
  );
}
