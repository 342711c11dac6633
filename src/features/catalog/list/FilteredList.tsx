/*
 * Stacks the chosen filters, the title, the offer switches and a note about the car above the list
 * of parts. Facets come from the store, while the rows, query and paging come from `list`. Scroll
 * events travel up from `CatalogList` to decide whether the vehicle note is collapsed. A notice
 * about the customer's own car takes the place of that note.
 */
import { useState } from 'react';
import { StyleSheet, type NativeScrollEvent } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectPartsState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { NOTE_HEIGHT, VehicleNote } from '../car/VehicleNote';
import type { CatalogueList } from '../query/useCatalogueList';
import { SelectedFiltersList } from '../selectedFilters/SelectedFiltersList';
import { CatalogList } from './CatalogList';
import type { ScrollMemory } from './createScrollMemory';
import { ListTitle } from './ListTitle';
import { OfferSwitches } from './OfferSwitches';

interface Props {
  list: CatalogueList;
  place: ScrollMemory;
}

/** The catalogue's list below its filters, which stay on the screen while a new list loads. */
export function FilteredList({ list, place }: Props) {
  const { aggregation, aggregationFetching } = useAppSelector(selectPartsState);
  const { rows, query, car, ownCar } = list;
  const [isNoteCollapsed, setIsNoteCollapsed] = useState(false);
  // Collapses the note beyond an offset of 10 and expands it again at 10 or less. If the note were
  // 40 high and the list 600, the content would have to be higher than 680.
  const follow = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    // Collapsing the note makes the list higher. A short one would then fit, scroll back to the top and
    // expand the note again.
    const isLong = contentSize.height > layoutMeasurement.height + 2 * NOTE_HEIGHT;
    // Length matters just for the first collapse. The list grows as the note shrinks, so testing a
    // collapsed note again could expand it in the middle of a scroll.
    setIsNoteCollapsed(contentOffset.y > 10 && (isNoteCollapsed || isLong));
  };

  // `CatalogList` looks up its saved place once, on mounting, so it must not mount before there
  // are rows. Until then a spinner fills its space and the total is withheld.
  const hasRows = rows.length > 0;
  return (
    <>
      <SelectedFiltersList
        aggregation={aggregation}
        searchParameters={query}
        car={car}
        pageType={list.pageType}
        ownCar={ownCar?.filters}
      />
      <ListTitle query={query} total={hasRows ? list.total : undefined} />
      <OfferSwitches
        aggregation={aggregation}
        isLoading={aggregationFetching}
        query={query}
        onTurn={list.turn}
      />
      {ownCar?.notice ? (
        <AlertMessage type="warning" message={ownCar.notice} style={styles.notice} />
      ) : (
        <VehicleNote query={query} isCollapsed={isNoteCollapsed} />
      )}
      {hasRows ? (
        <CatalogList
          rows={rows}
          car={car}
          isLoading={list.isListLoading}
          hasFailed={list.hasFailed}
          onLoadNextPage={list.loadNextPage}
          place={place}
          onScroll={follow}
        />
      ) : (
        <LoadingSpinner style={styles.loading} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  notice: { flexGrow: 0, marginHorizontal: 10, marginVertical: 4 },
});
