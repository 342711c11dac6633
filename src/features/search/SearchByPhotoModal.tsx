import { useRef } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getSmartSearch } from '@/features/vehicles/getSmartSearch';
import { useAppDispatch } from '@/store/hooks';
import { BottomSheet } from '@/ui/BottomSheet';
import { SheetHeader } from '@/ui/SheetHeader';
import { CategoryDetector } from './CategoryDetector';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

/** The sheet that detects a part's category in a photo. After it has closed, the search sheet opens. */
export function SearchByPhotoModal({ visible, setVisible }: Props) {
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  /** The detected category. For an empty string, the search sheet offers to try another photo. */
  const detected = useRef<string>(undefined);

  const close = (name?: string) => {
    detected.current = name;
    setVisible(false);
  };
  const search = () => {
    const term = detected.current;
    detected.current = undefined;
    if (term !== undefined) void dispatch(getSmartSearch({ term }));
  };

  return (
    <BottomSheet
      isVisible={visible}
      accessibilityLabel="Search by Photo"
      onBackdropPress={() => close()}
      onBackButtonPress={() => close()}
      onHide={search}
      backdropOpacity={0.5}
      style={{ maxHeight: height * 0.9 }}
    >
      <View style={styles.frame}>
        <SheetHeader title={{ startText: 'Search by Photo' }} cross={21} onClose={() => close()} />
        <View style={styles.body}>
          <CategoryDetector source="modal" onUseResults={(name) => visible && close(name)} />
        </View>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, gap: 15, padding: 20 },
  body: { flexShrink: 1, minHeight: 200 },
});
