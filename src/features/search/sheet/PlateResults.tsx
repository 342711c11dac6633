/*
 * Connects the number plate search with the grid of questions. The plate entry, the facts and the
 * grid all work on one search object, so a typed plate, a chosen option and a removed fact change
 * the same search. The plate entry and the facts sit in the grid's header and thus stay visible
 * when there is no question to answer.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { KnownFacts } from '@/features/vehicles/KnownFacts';
import { NumberPlateEntry } from '@/features/vehicles/NumberPlateEntry';
import { showNumberPlateSignIn } from '@/features/vehicles/showNumberPlateSignIn';
import { useNumberPlateSearch } from '@/features/vehicles/useNumberPlateSearch';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { OptionGrid } from './OptionGrid';

interface Props {
  header: ReactElement;
  /**
   * Only handed on to the plate entry; the questions don't use it here.
   */
  categoryId?: number;
  /** Called with the id of the car's modification. */
  onFound: (vehicle: number) => void;
  /**
   * Reported by the plate entry, while the grid and the facts follow `isSearching`.
   */
  onLoading: (isLoading: boolean) => void;
  close: () => void;
}

/** Finds a car by its number plate. If several cars match, questions narrow them down. */
export function PlateResults({ header, categoryId, onFound, onLoading, close }: Props) {
  const dispatch = useAppDispatch();
  // `onFound` goes straight into the search, so this component never handles the found id itself.
  const search = useNumberPlateSearch({ onFound });
  const { question, isSearching } = search;

  // Closes the results before asking, so that the sign-in prompt takes their place instead of
  // joining them.
  const askToSignIn = () => {
    close();
    dispatch(showNumberPlateSignIn());
  };
  // The hint disappears as soon as the search holds a car for the plate, even if questions about
  // it are still open.
  return (
    <OptionGrid
      question={question}
      isLoading={isSearching}
      onChoose={search.smartSearchAction}
      header={
        <>
          {header}
          <ShadowContainer contentContainerStyle={styles.card}>
            {!search.numberPlateCar && (
              <Text style={styles.text}>
                Enter your number plate to detect your car automatically
              </Text>
            )}
            <NumberPlateEntry
              search={search}
              categoryId={categoryId}
              onLoading={onLoading}
              openSignInModalRef={askToSignIn}
            />
            <KnownFacts
              title="Details of the Detected Car"
              filters={search.filters}
              isLoading={isSearching}
              onRemove={search.smartSearchRemoveFilter}
            />
          </ShadowContainer>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ card: { gap: 12 }, text: { color: colors.PRIMARY } });
