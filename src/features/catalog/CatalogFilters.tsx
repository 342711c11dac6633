import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { metricsFilterButtonsClick } from '@/analytics/dataLayer';
import type { ScreenProps } from '@/navigation/routes';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectPartsState } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { HeaderTextButton } from '@/ui/HeaderTextButton';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { FilterPanel } from './filters/FilterPanel';
import { getFilterTabs } from './filters/getFilterTabs';
import { canReset } from './filters/getResetQuery';
import { useFilterDraft } from './filters/useFilterDraft';
import { LoadFailure } from './LoadFailure';
import type { FilterKind } from './selectedFilters/getFilterTexts';

/** The filter screen of the catalogue, with a tab for each kind of filter. */
export function CatalogFilters({ route, navigation }: ScreenProps<'CatalogFilters'>) {
  const { params = {} } = route;
  const { bottom } = useSafeAreaInsets();
  const { aggregation, aggregationError, aggregationFetching, searchParameters } =
    useAppSelector(selectPartsState);
  const isSignedIn = Boolean(useAuthUser());
  const filters = useFilterDraft(params, navigation);
  const [chosenTab, setChosenTab] = useState(params.tab);
  const tabs = aggregation ? getFilterTabs(aggregation, searchParameters, filters.pageType) : [];
  const tab = chosenTab && tabs.includes(chosenTab) ? chosenTab : tabs[0];

  const [hasReset] = useState(() => canReset(searchParameters));
  const reset = useEffectEvent(() => {
    CrashlyticsService.log('Press RESET filters');
    filters.reset();
  });
  useEffect(() => {
    navigation.setOptions({
      headerRight: () =>
        hasReset ? <HeaderTextButton title="RESET" onPress={() => reset()} /> : null,
    });
  }, [navigation, hasReset]);

  const select = (kind: FilterKind) => {
    if (aggregationFetching) return;
    CrashlyticsService.log(`Select filter tab: ${kind}`);
    setChosenTab(kind);
  };
  const onPressClose = () => {
    void metricsFilterButtonsClick(false);
    CrashlyticsService.log('[Filters] Press CLOSE');
    navigation.goBack();
  };
  const onPressApply = () => {
    void metricsFilterButtonsClick(true);
    CrashlyticsService.log('[Filters] Press APPLY');
    filters.apply();
  };
  const onPressTryAgain = () => {
    CrashlyticsService.log('Press TRY AGAIN');
    filters.loadFacets();
  };

  const drawBody = () => {
    if (filters.isLoading && tab !== 'vehicle') return <LoadingSpinner style={styles.filling} />;
    if (aggregationError) return <LoadFailure onRetry={onPressTryAgain} />;
    if (!aggregation || !tab) return <View style={styles.filling} />;
    return (
      <View style={styles.columns}>
        <View role="tablist" style={styles.tabs}>
          {tabs.map((kind) => (
            <Pressable
              key={kind}
              role="tab"
              aria-selected={kind === tab}
              disabled={kind === tab}
              onPress={() => select(kind)}
              style={[styles.tab, kind === tab && styles.currentTab]}
            >
              <Text style={[styles.tabText, kind === tab && styles.currentTabText]}>
                {(kind === 'vehicle' && isSignedIn ? 'garage' : kind).toUpperCase()}
              </Text>
            </Pressable>
          ))}
        </View>
        <View style={styles.panel}>
          <FilterPanel kind={tab} aggregation={aggregation} filters={filters} />
        </View>
      </View>
    );
  };
  return (
    <View style={[styles.filling, { paddingBottom: bottom }]}>
      {drawBody()}
      <View style={styles.footer}>
        <ButtonSolid
          fullWidth
          title="CLOSE"
          backgroundColor={colors.PRIMARY}
          style={styles.button}
          onPress={onPressClose}
        />
        {!aggregationError && (
          <ButtonSolid
            fullWidth
            title="APPLY"
            disabled={!filters.isPriceUsable}
            loading={aggregationFetching}
            style={styles.button}
            onPress={onPressApply}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  columns: { flex: 1, flexDirection: 'row' },
  tabs: { width: '30%', minWidth: 116, backgroundColor: colors.FILTER_TAB_BACKGROUND },
  tab: { minHeight: 50, justifyContent: 'center', paddingHorizontal: 12 },
  currentTab: { backgroundColor: '#fff' },
  tabText: { fontSize: 12, color: colors.FILTER_TAB_TEXT },
  currentTabText: { color: colors.PRIMARY },
  panel: { flex: 1 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 70,
    paddingHorizontal: 10,
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
  },
  button: { flex: 1 },
});
