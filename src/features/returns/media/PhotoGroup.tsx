/*
 * Shows the photos of one type as tiles with a delete button, followed by a tile for adding more
 * while there is room. The photos come from the shared media object, filtered by type, and every
 * tap goes back to that object. Nothing is stored here, so the tiles, the tick and the add tile
 * all follow from the current list.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { ReturnRequestImage } from '@/ui/ReturnRequestImage';
import { Text } from '@/ui/Text';
import { getPhotosOf } from './ReturnPhoto';
import type { PhotoType } from './returnsConfig';
import type { ReturnMedia } from './useReturnMedia';

interface Props {
  type: PhotoType;
  media: ReturnMedia;
}

/** The photos of one kind, and room for more of them. */
export function PhotoGroup({ type, media }: Props) {
  const { title, count } = type;
  // media.photos holds the photos of all types together, so the limit below must be compared with
  // this filtered list.
  const photos = getPhotosOf(type, media.photos);
  // With a count of 3, two photos leave the add tile visible, three hide it, and four give every
  // tile of the group an error border. Surplus photos are still shown, so that the user can choose
  // which to delete.
  const isExceeded = photos.length > count;
  // One photo is enough for the tick, which matches lacksPhotos: it only objects to types with
  // none. This must be a boolean, because a bare 0 in the JSX would be rendered as text outside a
  // Text, which React Native doesn't allow.
  const hasPhotos = photos.length > 0;
  return (
    <View style={styles.group}>
      <View style={styles.heading}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {hasPhotos && <Icons name="success-round" width={18} height={18} fill={colors.SUCCESS} />}
      </View>
      <View style={styles.tiles}>
        {photos.map((photo, index) => (
          <View key={photo.id} style={[styles.tile, isExceeded && styles.exceeded]}>
            <ReturnRequestImage
              uri={photo.src}
              width={photo.file?.width}
              height={photo.file?.height}
              alt={`${title} ${index + 1}`}
            />
            <ButtonOutlined
              title="DELETE"
              aria-label={`Delete ${title} ${index + 1}`}
              textStyle={styles.delete}
              onPress={() => media.removePhoto(photo)}
            />
          </View>
        ))}
        {photos.length < count && (
          <View style={[styles.tile, styles.addTile]}>
            <AddButton
              icon="plus-o"
              label={hasPhotos ? 'Add additional photo' : 'Add photo'}
              group={title}
              onPress={() => void media.pickPhoto(type)}
            />
            <View style={styles.line} />
            <AddButton
              icon="camera"
              label={hasPhotos ? 'Take additional photo' : 'Take a photo'}
              group={title}
              onPress={() => void media.takePhoto(type)}
            />
          </View>
        )}
      </View>
    </View>
  );
}

interface AddButtonProps {
  icon: IconName;
  label: string;
  /** The kind of photo, for a screen reader. */
  group: string;
  /**
   * The picker and the camera run asynchronously; the callers discard their promises with void, so
   * this button doesn't wait for them.
   */
  onPress: () => void;
}

/**
 * Each group has the same two captions, so the label adds the group's title, as in "Take a photo:
 * " and the title.
 */
const AddButton = ({ icon, label, group, onPress }: AddButtonProps) => (
  <PressableView aria-label={`${label}: ${group}`} onPress={onPress} style={styles.add}>
    <Icons name={icon} width={24} height={24} fill={colors.PRIMARY} />
    <Text style={styles.addText}>{label}</Text>
  </PressableView>
);

/**
 * Two tiles of 48% fill a row and leave 4% between them, so a third one wraps. The exceeded and
 * addTile styles must come after tile in the style arrays, because they override its border
 * colour, and addTile also its gap and padding.
 */
const styles = StyleSheet.create({
  group: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1, fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: 12,
  },
  tile: {
    justifyContent: 'space-between',
    gap: 8,
    width: '48%',
    minHeight: 150,
    padding: 8,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 5,
  },
  exceeded: { borderColor: colors.ERROR_MESSAGE },
  delete: { fontSize: 12 },
  addTile: { gap: 0, padding: 0, borderStyle: 'dashed', borderColor: colors.PRIMARY },
  line: { height: 1, backgroundColor: colors.INPUT_BORDER },
  add: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4, padding: 8 },
  addText: { fontSize: 12, color: colors.PRIMARY, textAlign: 'center' },
});
