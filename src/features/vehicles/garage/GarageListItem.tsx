/*
 * Shows one garage car as a card: picture and facts on top, then the service kit button, then
 * delete and edit. The card changes nothing itself but passes presses to the caller, except for
 * the service kit, which `ServiceKitButton` opens from the ids and names given here.
 */
import { StyleSheet, View } from 'react-native';
import type { GarageCar } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/config/constants';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { ImageView } from '@/ui/ImageView';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { getCarLabel } from '../getCarLabel';
import { getCarVariant } from '../getCarVariant';
import { ServiceKitButton } from '../ServiceKitButton';

interface Props {
  /**
   * The item is also passed as `isVisible`. Being an object it is truthy, so here only the remote
   * flag decides whether the service kit button appears.
   */
  item: GarageCar;
  /** The car is being deleted. */
  deleteLoading: boolean;
  /**
   * Covers the picture and the facts only. The buttons lie outside that pressable area, so a press
   * on DELETE or EDIT doesn't open the car too.
   */
  onPress: () => void;
  onEdit: () => void;
  onDelete: () => void;
}

/** One of the customer's cars on the garage page. */
export function GarageListItem({ item, deleteLoading, onPress, onEdit, onDelete }: Props) {
  // Several cards can be on the page with the same button titles. The label goes into each
  // button's `aria-label`, so that a screen reader tells which car would be deleted or edited.
  const car = getCarLabel(item);
  // The year goes through `Boolean` because a bare 0 would be rendered as a child outside a
  // `Text`, which React Native doesn't allow. The placeholder comes last, so during a deletion it
  // lies over the whole content.
  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
      <PressableView style={styles.car} onPress={onPress}>
        <ImageView image={item.image} prefix={MEDIA_URL.base} style={styles.picture} />
        <View style={styles.facts}>
          <Text style={styles.name}>{`${item.car_maker_name} ${item.model_line_name}`}</Text>
          <Text style={styles.fact}>{getCarVariant(item)}</Text>
          {Boolean(item.year) && <Text style={styles.fact}>{`Model year: ${item.year}`}</Text>}
          {item.vin && <Text style={styles.fact}>{`VIN: ${item.vin}`}</Text>}
        </View>
      </PressableView>
      <ServiceKitButton
        title="OPEN SERVICE KIT"
        aria-label={`Open service kit of ${car}`}
        isVisible={item}
        vehicle={{
          modificationId: item.modification_id,
          carMakerName: item.car_maker_name,
          modelLineName: item.model_line_name,
          modificationName: item.modification_name,
        }}
        backgroundColor="#fff"
        style={styles.outlined}
        textStyle={styles.primary}
      />
      <HorizontalLine />
      <View style={styles.buttons}>
        <ButtonSolid
          title="DELETE"
          aria-label={`Delete ${car}`}
          icon="trash"
          backgroundColor="#fff"
          textStyle={styles.primary}
          onPress={onDelete}
        />
        <ButtonSolid
          title="EDIT"
          aria-label={`Edit ${car}`}
          icon="edit"
          backgroundColor="#fff"
          textStyle={styles.edit}
          onPress={onEdit}
        />
      </View>
      {deleteLoading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
    </ShadowContainer>
  );
}

/**
 * `card` sets the space around the shadow container, while `content` spaces the rows inside it.
 * `facts` takes the width left beside the picture of 90, so long names wrap instead of running out
 * of the card.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 15, marginBottom: 15 },
  content: { gap: 10 },
  car: { flexDirection: 'row', gap: 15 },
  picture: { width: 90, height: 70 },
  facts: { flex: 1, gap: 4 },
  name: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  fact: { fontSize: 13, color: colors.PRIMARY },
  outlined: { borderWidth: 1, borderColor: colors.PRIMARY },
  primary: { color: colors.PRIMARY },
  buttons: { flexDirection: 'row', justifyContent: 'space-around' },
  edit: { color: colors.MAIN_ACTION },
});
