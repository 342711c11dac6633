/*
 * Shows one view for the current reply, taking the first that applies: a spinner, the garage, the
 * number plate form, the category tree or the plain options. All of them receive the same header
 * with the recognised filters and, for a question about the car, the tabs. Choices go back to
 * `sheet`, which runs the next search; its new reply then passes through the same order again.
 * Only the chosen tab and the progress of a plate lookup are kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { LookwellResult } from '@/api/records/lookwell';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { KnownFacts } from '@/features/vehicles/KnownFacts';
import { SmartSearchHeading } from '@/features/vehicles/SmartSearchHeading';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { GarageCarListItem } from '../GarageCarListItem';
import { LookwellTabs, type LookwellTab } from '../LookwellTabs';
import { CategoryTile } from './CategoryTile';
import { CategoryTrail } from './CategoryTrail';
import { OptionGrid } from './OptionGrid';
import { PlateResults } from './PlateResults';
import { ResultGrid } from './ResultGrid';
import type { SearchSheetState } from './useSearchSheet';

interface Props {
  sheet: SearchSheetState;
  reply: LookwellResult;
  close: () => void;
}

/** The filters that the smart search has recognised, and its next question. */
export function SearchResults({ sheet, reply, close }: Props) {
  const { question, tree, isBusy } = sheet;
  const { query, result } = reply;
  const filters = result.filters ?? [];
  const { garageCars } = useAppSelector(selectUserGarage);
  const flagNumberPlateSearch = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_NUMBER_PLATE_SEARCH);
  // Set by `PlateResults` but shown by the tabs in the header, which is built here. That is why
  // the state can't live in `PlateResults`.
  const [isLookingUpPlate, setIsLookingUpPlate] = useState(false);

  // False for a question about the category and also when there is no question at all. In both
  // cases the tabs are hidden and the selected tab has no effect.
  const isAboutCar = question !== undefined && question.queryName !== 'category';
  // The count matters as well: a category together with one more filter gives false, and the car
  // catalogue is then the first tab.
  const isOnlyCategoryKnown = filters.length === 1 && filters[0]?.type === 'category';
  /** The choice of a tab holds until the next response. */
  const [chosen, setChosen] = useState<{ result: LookwellResult['result']; tab: LookwellTab }>();
  const firstTab = isOnlyCategoryKnown && garageCars.length > 0 ? 'GARAGE' : 'CAR_CATALOG';
  // The choice is stored with the result it was made for and compared by identity. As soon as
  // another result object arrives, it no longer counts and `firstTab` applies, without an effect
  // to reset it.
  const selectedTab = chosen?.result === result ? chosen.tab : firstTab;

  const header = (
    <>
      <KnownFacts
        title={`Selected Filters (${filters.length})`}
        filters={filters}
        isLoading={isBusy}
        onRemove={sheet.removeFilter}
      />
      {isAboutCar && !isBusy && (
        <LookwellTabs
          selectedTab={selectedTab}
          setSelectedTab={(tab) => setChosen({ result, tab })}
          flagNumberPlateSearch={flagNumberPlateSearch}
          loading={isLookingUpPlate}
        />
      )}
    </>
  );

  // Must come before the other views, or the customer could still choose an option of the previous
  // answer during a search.
  if (isBusy || tree.isLoading) {
    return (
      <View style={styles.waiting}>
        {header}
        <LoadingSpinner />
      </View>
    );
  }
  // `isAboutCar` is needed here, too: with only a category known and cars in the garage,
  // `selectedTab` is 'GARAGE' even if no question about the car is open.
  if (isAboutCar && selectedTab === 'GARAGE') {
    return (
      <ResultGrid
        items={garageCars}
        getKey={(car) => car.customer_vehicle_id}
        cellHeight={210}
        renderCell={(car) => <GarageCarListItem item={car} onPress={sheet.chooseGarageCar} />}
        header={
          <>
            {header}
            <Text style={styles.text}>
              Proceed with one of your cars from My Garage or specify your request
            </Text>
          </>
        }
      />
    );
  }
  if (isAboutCar && selectedTab === 'NUMBER_PLATE') {
    return (
      <PlateResults
        header={header}
        categoryId={query.category}
        onFound={sheet.choosePlateCar}
        onLoading={setIsLookingUpPlate}
        close={close}
      />
    );
  }
  if (tree.hasCategories) {
    // The key is the category opened last. Opening another one mounts a new grid, so its list
    // starts at the top and not at the old scroll position.
    return (
      <ResultGrid
        key={tree.trail.at(-1)?.id}
        items={tree.categories}
        getKey={({ id }) => id}
        cellHeight={165}
        renderCell={(category) => (
          <CategoryTile category={category} onPress={() => sheet.chooseCategory(category)} />
        )}
        header={
          <>
            {header}
            <SmartSearchHeading>Select the required category of part:</SmartSearchHeading>
            {tree.trail.length > 0 && <CategoryTrail trail={tree.trail} onGoBack={tree.goBackTo} />}
          </>
        }
      />
    );
  }
  // What is left: the car catalogue tab, a category question without a tree to show, or a reply
  // without a question.
  return <OptionGrid header={header} question={question} onChoose={sheet.chooseOption} />;
}

const styles = StyleSheet.create({ waiting: { gap: 15 }, text: { color: colors.PRIMARY } });
