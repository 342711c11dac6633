/*
 * Maps each kind of filter to its control, and connects that control to the facet it lists and the
 * draft key it changes. The draft comes from outside, so it survives a change of tab, while state
 * inside a control, such as a search text, doesn't. Changes go straight to the functions in
 * `filters`; nothing is stored here.
 */
import { isSearchable } from '@/api/catalog/toCatalogueQuery';
import type { Aggregation } from '@/api/records/catalogue';
import { ScrollView } from '@/ui/ScrollView';
import { CAR_FILTERS, omitFilters } from '../query/pickFilters';
import type { FilterKind } from '../selectedFilters/getFilterTexts';
import { CategoryFilter } from './CategoryFilter';
import { CheckboxList } from './CheckboxList';
import { PriceRangeFilter } from './PriceRangeFilter';
import type { useFilterDraft } from './useFilterDraft';
import { VehicleFilter } from './VehicleFilter';

interface Props {
  kind: FilterKind;
  aggregation: Aggregation;
  filters: ReturnType<typeof useFilterDraft>;
}

/** The content of one tab on the filter screen. */
export function FilterPanel({ kind, aggregation, filters }: Props) {
  const { category, origin, brand, family, price } = aggregation;
  const { draft } = filters;
  switch (kind) {
    // Tests the draft without its car filters: if the rest can't be searched alone, the car has to
    // stay.
    case 'vehicle':
      return (
        <ScrollView>
          <VehicleFilter
            selectedFilters={draft}
            carMakers={aggregation.car_maker}
            isCarNeeded={!isSearchable(omitFilters(draft, CAR_FILTERS))}
            onChange={filters.chooseCar}
          />
        </ScrollView>
      );
    case 'category':
      return (
        <CategoryFilter
          categories={category ?? []}
          selectedCategoryId={draft['filter[category]']}
          onChange={({ id }) => filters.chooseCategory(id)}
        />
      );
    // The three checkbox lists stand at the same place in the tree. Without a `key`, React would
    // reuse one for the next tab, along with its search text.
    case 'origin':
      return (
        <CheckboxList
          key={kind}
          data={origin ?? []}
          selectedItems={draft['filter[oem]'] ?? []}
          onChange={(id) => filters.toggle('filter[oem]', id)}
        />
      );
    case 'brand':
      return (
        <CheckboxList
          key={kind}
          type="Brand"
          needSeparatorSelected
          data={brand ?? []}
          selectedItems={draft['filter[brand]'] ?? []}
          onChange={(id) => filters.toggle('filter[brand]', id)}
        />
      );
    // The "class" tab lists the `family` facet and changes `filter[family]`.
    case 'class':
      return (
        <CheckboxList
          key={kind}
          type="Class"
          needSeparatorSelected
          data={family ?? []}
          selectedItems={draft['filter[family]'] ?? []}
          onChange={(id) => filters.toggle('filter[family]', id)}
        />
      );
    // Without a price facet the tab is empty. The control reads its limits into state only when it
    // mounts, so the key remounts it when they change, for example from 100-900 to 200-900.
    case 'price':
      return (
        price && (
          <PriceRangeFilter
            key={`${price.min}-${price.max}`}
            aggregation={price}
            selectedRange={filters.price}
            onChange={filters.setPrice}
          />
        )
      );
  }
}
