/*
 * Draws a wishlist's card: name, part count and a row of pictures, with buttons below. A press on
 * the upper area opens the list, while editing and deletion are left to the callbacks. A system
 * list gets no buttons, and a default one can't be deleted. The summaries come from the parent,
 * which requests them for the first PICTURES parts of each list, so both sides depend on that
 * constant.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { Wishlist } from '@/api/records/cart';
import type { PartSummary } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

/** How many pictures a card shows. */
export const PICTURES = 4;

interface Props {
  item: Wishlist;
  /**
   * Undefined until the summaries have loaded; the card shows plain tiles meanwhile. They include
   * parts of other cards.
   */
  partsSimpleList: PartSummary[] | undefined;
  onEdit: () => void;
  /**
   * Reached only for a list that is neither the default nor a system one, since the button is left
   * out otherwise.
   */
  onDelete: () => void;
}

/** One wishlist with pictures of its first parts. */
export function WishlistsItem({ item, partsSimpleList, onEdit, onDelete }: Props) {
  // The pictures share the window's width less 80. In a window 400 wide each gets (400 - 80) / 4 =
  // 80, and a height of 80 * 0.77 = 61.6. The hook renders the card again when the window changes.
  const width = (useWindowDimensions().width - 80) / PICTURES;
  const size = { width, height: width * 0.77 };
  // Gives one entry per place, however few parts there are. With 2 parts, places 2 and 3 have no
  // id to match and become tiles, as does a part without a picture. Looking parts up by id keeps
  // the list's order, whatever the order of the summaries.
  const pictures = Array.from({ length: PICTURES }, (_, place) => {
    const part = partsSimpleList?.find(({ id }) => id === item.partIds[place]);
    return part?.mainImagePath;
  });
  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
      <PressableView
        style={styles.content}
        onPress={() => push('WishlistSingle', { id: item.id, shared: false })}
      >
        <View style={styles.title}>
          <Text numberOfLines={1} style={styles.name}>
            {item.name}
          </Text>
          <Text style={styles.count}>{`(${item.count})`}</Text>
        </View>
        <View style={styles.pictures}>
          {pictures.map((picture, place) =>
            picture ? (
              <ImageView key={place} image={picture} prefix={MEDIA_URL.catalogList} style={size} />
            ) : (
              <View key={place} style={[styles.noPicture, size]} />
            ),
          )}
        </View>
      </PressableView>
      {!item.isSystem && (
        <View style={styles.actions}>
          {!item.isDefault && (
            <ButtonSolid
              title="DELETE"
              icon="trash"
              aria-label={`Delete ${item.name}`}
              textStyle={styles.delete}
              style={styles.button}
              onPress={onDelete}
            />
          )}
          <ButtonSolid
            title="EDIT"
            icon="edit"
            aria-label={`Edit ${item.name}`}
            textStyle={styles.edit}
            style={styles.button}
            onPress={onEdit}
          />
        </View>
      )}
    </ShadowContainer>
  );
}

/**
 * flexShrink lets a long name give way, so that the count beside it stays visible.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 6 },
  content: { gap: 10 },
  title: { flexDirection: 'row', gap: 5 },
  name: { flexShrink: 1, fontSize: 15, fontFamily: fonts.bold, color: colors.PRIMARY },
  count: { fontSize: 15, color: colors.PRIMARY },
  pictures: { flexDirection: 'row', justifyContent: 'space-between' },
  noPicture: { borderRadius: 5, backgroundColor: '#ecf0f8' },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 20 },
  button: { padding: 0, backgroundColor: '#fff' },
  delete: { color: colors.PRIMARY },
  edit: { color: colors.MAIN_ACTION },
});
