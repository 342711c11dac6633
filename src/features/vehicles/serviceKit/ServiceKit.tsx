/*
 * Loads the offers of a kit for a car, an origin and a delivery pin, and shows them in two columns
 * below a header. The same `offers` array feeds the list, the subtotal and `useKitCart`, so they
 * agree on what is on the screen. The origin and the car belong to the parent: the header's
 * buttons only call back, and the new props then lead to another request. Without a pin nothing is
 * requested, and neither the origin button nor a notice appears.
 */
import { skipToken } from '@reduxjs/toolkit/query';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { partApi } from '@/api/partApi';
import type { ModificationInfo } from '@/api/records/vehicles';
import { selectDeliveryPin } from '@/features/addresses/selectDeliveryPin';
import { useAppSelector } from '@/store/hooks';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FlatList } from '@/ui/FlatList';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import type { KitOrigin } from '../routes';
import { getSubtotalText, getTitleText } from './kitTexts';
import { ServiceKitItem } from './ServiceKitItem';
import { ServiceKitNotice } from './ServiceKitNotice';
import { useKitCart } from './useKitCart';

interface Props {
  car: ModificationInfo;
  origin: KitOrigin;
  onChangeOrigin: (origin: KitOrigin) => void;
  onChangeCar: () => void;
}

/** The parts of one kit, priced for the place that they are delivered to. */
export function ServiceKit({ car, origin, onChangeOrigin, onChangeCar }: Props) {
  const { bottom } = useSafeAreaInsets();
  const pin = useAppSelector(selectDeliveryPin);
  const { currentData, isFetching, isError, refetch } = partApi.useGetPartOffersServiceKitsQuery(
    pin ? { modificationId: car.id, origin, pin } : skipToken,
  );
  // Empty during every fetch, a retry included. That hides the subtotal and the footer and lets
  // the list show its empty component, which is the spinner then.
  const offers = (!isFetching && currentData) || [];
  // The ids of added offers live in this hook's state, so they outlast a switch to the other
  // origin and back while this component stays mounted.
  const cart = useKitCart(offers, pin);
  // Names the kit that the button leads to, not the one shown: for 'oem' it reads "SHOW
  // AFTERMARKET PARTS".
  const otherOrigin = origin === 'oem' ? 'aftermarket' : 'oem';

  const header = (
    <View style={styles.header}>
      <Text style={styles.title}>
        {`${getTitleText(car, origin)}  `}
        <Text role="link" disabled={isFetching} onPress={onChangeCar} style={styles.changeCar}>
          {'Change\u00a0Car'}
        </Text>
      </Text>
      {pin && (
        <ButtonOutlined
          fullWidth
          title={`SHOW ${otherOrigin.toUpperCase()} PARTS`}
          disabled={isFetching}
          onPress={() => onChangeOrigin(otherOrigin)}
        />
      )}
      {offers.length > 0 && <Text style={styles.subtotal}>{getSubtotalText(offers)}</Text>}
    </View>
  );
  // The footer is outside the list, so it stays in place while the parts scroll. Its button can
  // still be pressed once all is added; `addAllOffersToCart` then only shows a warning.
  return (
    <>
      <FlatList
        data={offers}
        numColumns={2}
        keyExtractor={({ id }) => String(id)}
        ListHeaderComponent={header}
        ListEmptyComponent={
          pin ? (
            <ServiceKitNotice
              origin={origin}
              isLoading={isFetching}
              hasFailed={isError}
              onRetry={refetch}
            />
          ) : null
        }
        renderItem={({ item }) => (
          <ServiceKitItem
            offer={item}
            addedToCart={cart.addedIds.includes(item.id)}
            addToCart={() => cart.addOfferToCart(item)}
          />
        )}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.content}
      />
      {cart.canBuy && (
        <View style={[styles.footer, { paddingBottom: bottom + PADDING }]}>
          <ButtonSolid
            fullWidth
            title="ADD ALL ITEMS TO CART"
            backgroundColor={cart.hasAll ? colors.INPUT_BORDER : colors.MAIN_ACTION}
            textStyle={cart.hasAll && styles.allAdded}
            loading={cart.isAddingAll}
            onPress={cart.addAllOffersToCart}
          />
        </View>
      )}
    </>
  );
}

/**
 * Also added to the bottom inset in the footer, where `paddingBottom` overrides the general
 * `padding`: an inset of 34 gives 47.
 */
const PADDING = 13;

const styles = StyleSheet.create({
  content: { padding: PADDING, gap: 14 },
  header: { gap: 14 },
  title: { fontSize: 16, lineHeight: 24, fontFamily: fonts.bold, color: colors.PRIMARY },
  changeCar: {
    fontSize: 14,
    fontFamily: fonts.medium,
    textTransform: 'uppercase',
    textDecorationLine: 'underline',
  },
  subtotal: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  row: { justifyContent: 'space-between' },
  allAdded: { color: colors.PRIMARY },
  footer: { padding: PADDING, borderTopWidth: 1, borderTopColor: colors.SEPARATOR },
});
