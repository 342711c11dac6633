/*
 * Presents sample photos in a bottom sheet that a parent opens through the ref. Its visibility is
 * held by useSheet, and the backdrop, the back button and the cross in the header all close it
 * through the same function. The pictures are bundled with the app, so they need no request.
 */
import { Image } from 'expo-image';
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import mrpLabel from '@/assets/return-photo-type/mrp_label.webp';
import oemBox from '@/assets/return-photo-type/oem_box.webp';
import shippingBox from '@/assets/return-photo-type/shipping_box.webp';
import { BottomSheet } from '@/ui/BottomSheet';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { SHEET_PADDING, SheetBody } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

/**
 * The order here is the order on screen. The caption is also the key and the description of the
 * picture, so it must be unique.
 */
const EXAMPLES = [
  { caption: 'Shipping box photo', picture: shippingBox },
  { caption: 'OEM box photo', picture: oemBox },
  { caption: 'Photo of the label with MRP', picture: mrpLabel },
];

export interface ReturnPhotoExamplesModalHandle {
  openModal: () => void;
}

/** The sheet that shows what photos are of use. */
export function ReturnPhotoExamplesModal({ ref }: { ref: Ref<ReturnPhotoExamplesModalHandle> }) {
  // Read through the hook, so the frame follows a rotation: a window 800 high gives a frame of
  // 760, which leaves 40 free.
  const { height } = useWindowDimensions();
  const { isVisible, open, close } = useSheet();
  // Only opening is exposed; closing stays with the sheet itself.
  useImperativeHandle(ref, () => ({ openModal: open }));
  return (
    <BottomSheet
      isVisible={isVisible}
      accessibilityLabel="Photo examples"
      onBackdropPress={close}
      onBackButtonPress={close}
      leaveMs={400}
    >
      <View style={[styles.frame, { height: height - 40 }]}>
        <SheetHeader cross={20} onClose={close} />
        <SheetBody>
          {EXAMPLES.map(({ caption, picture }) => (
            <View key={caption} style={styles.example}>
              <Text style={styles.caption}>{caption}</Text>
              <Image
                source={picture}
                alt={caption}
                accessibilityLabel={caption}
                style={styles.picture}
              />
            </View>
          ))}
        </SheetBody>
      </View>
    </BottomSheet>
  );
}

/**
 * The picture takes the full width but at most 300, and the aspect ratio of 1 derives its height
 * from that.
 */
const styles = StyleSheet.create({
  frame: { flexShrink: 1, gap: 10, padding: SHEET_PADDING },
  example: { gap: 10, marginBottom: 25 },
  caption: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  picture: { alignSelf: 'center', width: '100%', maxWidth: 300, aspectRatio: 1, borderRadius: 5 },
});
