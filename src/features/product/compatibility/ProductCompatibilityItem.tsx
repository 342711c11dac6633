/*
 * Renders a collapsible card for one car: a heading that can be pressed, and below it a panel of
 * facts about the model and the engine. Whether the panel is open is local state of each card, so
 * opening one leaves the others as they are. Everything shown is derived from the `item` prop on
 * each render.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { ModificationReply } from '@/api/records/vehicles';
import { getDateRange } from '@/features/vehicles/getDateRange';
import { colors } from '@/ui/colors';
import { DownArrow } from '@/ui/DownArrow';
import { fonts } from '@/ui/fonts';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

/**
 * Created once and shared by all cards. The panel is mounted anew on each opening, so the fade
 * runs every time; no exit animation is set, so closing removes it at once.
 */
const appearing = FadeIn.duration(300).delay(50);

/** One car that the part fits. A press tells more of it. */
export function ProductCompatibilityItem({ item }: { item: ModificationReply }) {
  const [isExpanded, setIsExpanded] = useState(false);
  // Both engine values may be missing. A zero counts as missing too: 1.2 liters reads "1.2 L",
  // while 0 reads "N/A".
  const { parent, engine_liters, engine_power } = item;
  // Without a date range the year row is left out, unlike the engine and power rows, which stay
  // and read "N/A".
  const years = getDateRange(item);
  return (
    <ShadowContainer>
      <PressableView
        aria-expanded={isExpanded}
        style={styles.heading}
        onPress={() => setIsExpanded(!isExpanded)}
      >
        <Text style={styles.name}>{`${parent.model.name} ${item.name}`}</Text>
        <DownArrow width={12} isUp={isExpanded} />
      </PressableView>
      {isExpanded && (
        <Animated.View entering={appearing} style={styles.facts}>
          <ParameterValueView label="Model" value={parent.model.name} />
          {years && <ParameterValueView label="Year" value={years} />}
          <ParameterValueView label="Engine" value={engine_liters ? `${engine_liters} L` : 'N/A'} />
          <ParameterValueView
            label="Power (hp)"
            value={engine_power ? `${engine_power} h.p.` : 'N/A'}
          />
          {item.engine_type && <ParameterValueView label="Fuel type" value={item.engine_type} />}
          {item.engine_codes && (
            <ParameterValueView label="Engine type" value={item.engine_codes} />
          )}
        </Animated.View>
      )}
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    minHeight: 24,
  },
  name: { flex: 1, fontSize: 14, fontFamily: fonts.medium, color: colors.PRIMARY },
  facts: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 12 },
});
