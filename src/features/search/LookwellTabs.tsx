import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectHasAccessToken, selectUserGarage } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

/** The ways to say which car the parts are for. */
export const LOOKWELL_TABS_CAR_CATALOG = {
  CAR_CATALOG: { key: 'CAR_CATALOG', label: 'Car Catalog' },
  GARAGE: { key: 'GARAGE', label: 'Garage' },
  NUMBER_PLATE: { key: 'NUMBER_PLATE', label: 'Number Plate' },
} as const;

export type LookwellTab = keyof typeof LOOKWELL_TABS_CAR_CATALOG;

interface Props {
  selectedTab: LookwellTab;
  setSelectedTab: (tab: LookwellTab) => void;
  flagNumberPlateSearch: boolean;
  /** A search is under way: the tabs take no presses. */
  loading: boolean;
}

/** The tabs above a question about the car. "Garage" is shown only to a customer with saved cars. */
export function LookwellTabs({
  selectedTab,
  setSelectedTab,
  flagNumberPlateSearch,
  loading,
}: Props) {
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const { garageCars } = useAppSelector(selectUserGarage);
  const isOffered = {
    CAR_CATALOG: true,
    GARAGE: isSignedIn && garageCars.length > 0,
    NUMBER_PLATE: flagNumberPlateSearch,
  };
  const tabs = Object.values(LOOKWELL_TABS_CAR_CATALOG).filter(({ key }) => isOffered[key]);

  return (
    <View role="tablist" style={styles.strip}>
      {tabs.map(({ key, label }) => {
        const isSelected = key === selectedTab;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isSelected}
            aria-disabled={loading}
            onPress={() => !loading && setSelectedTab(key)}
            style={[styles.tab, isSelected && styles.selectedTab]}
          >
            <Text style={[styles.label, isSelected && styles.selectedLabel]}>{label}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const HALF_DARK = 'rgba(18, 71, 122, 0.5)';

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', borderBottomWidth: 0.5, borderBottomColor: HALF_DARK },
  tab: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 8,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  selectedTab: { borderBottomColor: colors.PRIMARY },
  label: { fontSize: 14, color: HALF_DARK },
  selectedLabel: { color: colors.PRIMARY },
});
