/*
 * Offers three tiles that open the search sheets for car, photo and number plate. The parent owns
 * which sheet is open: a tile reports its choice through onChangeSheet, and the new value comes
 * back as the sheet prop. The first sheet to open causes the sheets' module to be loaded and
 * mounted, and it stays mounted after the sheet closes. Each tile sits in a view with a ref, so
 * that the walkthrough can anchor its tooltips there.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { SearchByNumberPlateModalHandle } from '@/features/vehicles/SearchByNumberPlateModal';
import { selectCoreState } from '@/store/coreSlice';
import { useAppSelector } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { Icons, type IconName } from '@/ui/Icons';
import { lazyComponent } from '@/ui/lazyComponent';
import { PageTitle } from '@/ui/PageTitle';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { logSearchByPhotoClick } from '../photo/categoryDetectorLog';
import type { SearchMethod } from '../SearchSheets';
import type { Walkthrough } from './useWalkthrough';

/**
 * The module is imported when the component is first needed, so the tiles don't have to wait for
 * the sheets.
 */
const SearchSheets = lazyComponent(async () => (await import('../SearchSheets')).SearchSheets);

interface Props {
  anchors: Walkthrough['anchors'];
  /** The sheet that is open. */
  sheet: SearchMethod | null;
  onChangeSheet: (sheet: SearchMethod | null) => void;
}

/** The ways to search without typing words, each with its sheet. */
export function SearchByVehicle({ anchors, sheet, onChangeSheet }: Props) {
  // Null until the sheets have mounted, hence the optional call in openPlateSheet.
  const plateSheet = useRef<SearchByNumberPlateModalHandle>(null);
  const { shouldOpenHomePopup } = useAppSelector(selectCoreState);
  const [wasOpened, setWasOpened] = useState(false);
  // Setting state during a render makes React render again at once, before the children; the
  // wasOpened check keeps this from looping. The flag is never set back, so closing a sheet leaves
  // SearchSheets mounted with sheet null.
  if (sheet && !wasOpened) setWasOpened(true);

  const openPhotoSheet = () => {
    CrashlyticsService.log('Open Search by Photo popup');
    logSearchByPhotoClick();
    onChangeSheet('photo');
  };
  const openCarSheet = () => {
    CrashlyticsService.log('Open Search by Car popup');
    onChangeSheet('vehicle');
  };
  const openPlateSheet = () => {
    // Clears what an earlier opening may have left in the form. If no sheet has been opened yet,
    // the ref is null and there is nothing to clear.
    plateSheet.current?.resetNumberPlateForm();
    onChangeSheet('numberPlate');
    CrashlyticsService.log('Open Search by number plate');
  };
  return (
    <View style={styles.block}>
      <PageTitle startText="Search by" />
      <View style={styles.row}>
        <View ref={anchors['search-by-vehicle']} collapsable={false} style={styles.place}>
          <Tile icon="search-car" label="Car" onPress={openCarSheet} />
        </View>
        <View ref={anchors['search-by-photo']} collapsable={false} style={styles.place}>
          <Tile icon="search-camera" label="Photo" onPress={openPhotoSheet} />
        </View>
        <View ref={anchors['search-by-plate']} collapsable={false} style={styles.place}>
          <Tile icon="search-plate" label="Number Plate" onPress={openPlateSheet} />
        </View>
      </View>
      {wasOpened && (
        <SearchSheets
          plateSheet={plateSheet}
          shouldOpenHomePopup={shouldOpenHomePopup}
          sheet={sheet}
          onChange={onChangeSheet}
        />
      )}
    </View>
  );
}

interface TileProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const Tile = ({ icon, label, onPress }: TileProps) => (
  <ShadowContainer contentContainerStyle={styles.card}>
    <PressableView onPress={onPress} style={styles.tile}>
      <Icons name={icon} width={56} height={56} fill={colors.PRIMARY} />
      <Text style={styles.label}>{label}</Text>
    </PressableView>
  </ShadowContainer>
);

/**
 * The three places share the row equally up to 100 each. With 360 for the block, margins and
 * padding take 44 and the two gaps 20, so each place gets 296 / 3, about 98.7. With 400 it would
 * be 112, so the limit applies and the rest becomes space between the tiles.
 */
const styles = StyleSheet.create({
  block: {
    gap: 12,
    margin: 10,
    padding: 12,
    backgroundColor: colors.BLOCK_BACKGROUND,
    borderRadius: 10,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  place: { flexGrow: 1, flexBasis: 0, maxWidth: 100 },
  card: { padding: 0 },
  tile: { height: 100, alignItems: 'center', justifyContent: 'center', gap: 6 },
  label: { fontSize: 12, color: colors.PRIMARY },
});
