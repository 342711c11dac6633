/*
 * Lays out the page for a catalogue query without results: a warning, then other ways to go on,
 * ending with the support form. A text search adds the car search and the headings; an exact car
 * adds its service kit and, if it has some, its OEM categories. The bar passed in by the caller
 * sits outside the scroll view, so it doesn't move with the content.
 */
import { useRef, type ComponentRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Aggregation, SearchParameters } from '@/api/records/catalogue';
import type { ModificationInfo } from '@/api/records/vehicles';
import type { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { AlertMessage } from '@/ui/AlertMessage';
import { FormScrollView } from '@/ui/FormScrollView';
import { lazyComponent } from '@/ui/lazyComponent';
import { CarKitButton } from '../car/CarKitButton';
import { CarSearch } from './CarSearch';
import { EmptyHeading } from './EmptyHeading';
import { getEmptyText } from './getEmptyText';
import { OemCategories } from './OemCategories';

/**
 * The form's module is loaded by a dynamic import, and its named export is picked out as the
 * component.
 */
const SupportForm = lazyComponent(
  async () => (await import('@/features/support/SupportForm')).SupportForm,
);

interface Props {
  searchParameters: SearchParameters;
  aggregation: Aggregation | null;
  /** The exact car of the query. */
  modificationInfo: ModificationInfo | null;
  /** The car that the customer has chosen, if the query was widened to other cars. */
  redirectModification?: ModificationInfo;
  /** The bar at the foot of the page. */
  filterButtonsComponent: ReactNode;
}

/** The empty state of the catalogue, with other ways to find the part. */
export function EmptyCatalog({
  searchParameters,
  aggregation,
  modificationInfo: car,
  redirectModification,
  filterButtonsComponent,
}: Props) {
  const { searchQuery } = searchParameters;
  // No car and a car without categories both give an empty list, so the length checks below need
  // no null test.
  const oemCategories = car?.vostrina_categories ?? [];
  const page = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  // Kept in a ref because it is read only after a successful submission; a new layout needs no
  // render. It is 0, the top of the page, until the form is laid out.
  const formPosition = useRef(0);
  const text = getEmptyText(searchParameters, { aggregation, car, redirectModification });
  return (
    <View style={styles.page}>
      <FormScrollView ref={page} contentContainerStyle={styles.content}>
        {car && (
          <CarKitButton
            car={car}
            name={`${car.parent.car_maker.name} ${car.parent.model_line.name}`}
          />
        )}
        <AlertMessage type="warning" message={text} style={styles.notice} />
        {searchQuery && (
          <CarSearch query={searchParameters} redirectModification={redirectModification} />
        )}
        {searchQuery && oemCategories.length > 0 && (
          <EmptyHeading>
            OR FOLLOW LINKS BELOW TO CONTINUE SEARCH IN THE ORIGINAL CATALOGUE
          </EmptyHeading>
        )}
        {oemCategories.length > 0 && <OemCategories categories={oemCategories} />}
        {searchQuery && <EmptyHeading>OR FILL OUT THE FORM TO CONTACT US</EmptyHeading>}
        <SupportForm
          onLayout={({ nativeEvent }) => {
            // The position is relative to the form's parent. It is stored again when content above
            // the form changes height and moves it, so at 620 the page scrolls to 620 and shows
            // the form's top.
            formPosition.current = nativeEvent.layout.y;
          }}
          onSuccess={() => page.current?.scrollTo({ y: formPosition.current })}
        />
      </FormScrollView>
      {filterButtonsComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 15 },
  notice: { flexGrow: 0 },
});
