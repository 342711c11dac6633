/*
 * Lays two buttons over the page and reports which one was pressed: `onBuy(false)` for the cart,
 * `onBuy(true)` for buying at once. The bar doesn't know the offer; the parent supplies it and
 * decides when the bar is mounted, which starts the fade.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';

const appearing = FadeIn.duration(150);

/** The buttons to buy the main offer, over the bottom of the page. */
export function BuyBar({ onBuy }: { onBuy: (buyNow: boolean) => void }) {
  // The safe area's inset lifts the bar above the system's own controls at the screen's edge.
  const { bottom } = useSafeAreaInsets();
  const press = (title: string, buyNow: boolean) => {
    CrashlyticsService.log(`Press ${title}`);
    onBuy(buyNow);
  };
  return (
    <Animated.View role="toolbar" entering={appearing} style={[styles.bar, { bottom }]}>
      <View style={styles.button}>
        <ButtonSolid
          title="ADD TO CART"
          style={styles.surface}
          onPress={() => press('ADD TO CART', false)}
        />
      </View>
      <View style={styles.button}>
        <ButtonSolid
          title="BUY NOW"
          backgroundColor={colors.PRIMARY}
          style={styles.surface}
          onPress={() => press('BUY NOW', true)}
        />
      </View>
    </Animated.View>
  );
}

/**
 * The absolute position takes the bar out of the layout, so the content beneath doesn't shift when
 * the bar comes or goes.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 60,
    paddingHorizontal: 10,
  },
  button: { flex: 1 },
  surface: { height: 50 },
});
