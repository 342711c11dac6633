/*
 * Shows the cars that a part fits as a list of cards under a heading. The outer component chooses
 * between a spinner, the list and a link to retry; with no cars and no `onRetry` its view stays
 * empty. The list works on the groups made by `groupByMaker` and keeps two things in state: which
 * maker is chosen and whether its list is expanded.
 */
import { useDeferredValue, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ActivityIndicator, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import type { ModificationReply } from '@/api/records/vehicles';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Select } from '@/ui/Select';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { groupByMaker, type MakerGroup } from './groupByMaker';
import { ProductCompatibilityItem } from './ProductCompatibilityItem';

interface Props {
  items: ModificationReply[];
  /**
   * Takes precedence over `items`: while it is true the spinner replaces even cars that are
   * already there.
   */
  loading: boolean;
  /** Refetches the cars. Only given if they failed to load. */
  onRetry?: () => void;
  /**
   * Attached to the outer view, which is rendered in every state, so a layout is reported even
   * while the cars load.
   */
  onLayout: (event: LayoutChangeEvent) => void;
}

/**
 * How many cars are shown before "View more". With 12 cars, 5 are shown and the button counts the
 * other 7; with 5 or fewer there is no button.
 */
const FEW = 5;
/** How many cars are rendered at once after "View more": more than fit on a screen. */
const FIRST_CARS = 20;

/** Every car that the part fits, one maker at a time. */
export const ProductCompatibilityView = ({ items, loading, onRetry, onLayout }: Props) => (
  <View onLayout={onLayout}>
    {loading ? (
      <ActivityIndicator size="small" color={colors.PRIMARY} style={styles.notice} />
    ) : items.length > 0 ? (
      <Makers groups={groupByMaker(items)} />
    ) : (
      onRetry && (
        <TextLink
          title="Could not load compatible cars. Try again"
          onPress={onRetry}
          style={styles.notice}
        />
      )
    )}
  </View>
);

function Makers({ groups }: { groups: MakerGroup[] }) {
  // The form is here to give `Select` its control. The choice itself is read from `chosenId`, not
  // from the form.
  const { control } = useForm<{ carMaker?: MakerGroup }>({
    defaultValues: { carMaker: groups[0] },
  });
  // The id is kept rather than the group, because `groupByMaker` builds new group objects on each
  // call.
  const [chosenId, setChosenId] = useState<number>();
  // Choosing another maker doesn't reset this: once expanded, the list stays expanded.
  const [isExpanded, setIsExpanded] = useState(false);
  // Falls back to the first group before a choice is made, and also if the chosen maker is no
  // longer among the groups.
  const maker = groups.find(({ id }) => id === chosenId) ?? groups[0];
  // Some makers have a thousand cars: render the first ones at once, and the others in a deferred render.
  const deferredMaker = useDeferredValue(isExpanded ? maker : undefined);
  // This has to stay below the hooks, which must run in the same order on every render.
  if (!maker) return null;
  const { cars } = maker;
  // Right after "View more" the deferred value is still undefined, so 20 cars are rendered; the
  // deferred render then catches up and the count becomes the full length. Choosing another maker
  // while expanded starts again at 20 in the same way.
  const count = deferredMaker === maker ? cars.length : FIRST_CARS;
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text style={styles.title}>Compatibility</Text>
        {groups.length > 1 ? (
          <Select
            hideErrors
            control={control}
            name="carMaker"
            placeholder="Car Maker"
            data={groups}
            value={maker}
            onValueChange={({ id }) => setChosenId(id)}
          />
        ) : (
          <Text style={styles.maker}>{maker.name}</Text>
        )}
      </View>
      {cars.slice(0, isExpanded ? count : FEW).map((car) => (
        <ProductCompatibilityItem key={car.id} item={car} />
      ))}
      {cars.length > FEW && !isExpanded && (
        <ButtonOutlined
          title={`View more (${cars.length - FEW})`}
          style={styles.more}
          onPress={() => setIsExpanded(true)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { paddingVertical: 20 },
  section: { gap: 12, paddingHorizontal: 20, paddingVertical: 15 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 15,
    minHeight: 44,
  },
  title: { fontSize: 17, fontFamily: fonts.bold, color: colors.PRIMARY },
  maker: { flexShrink: 1, fontSize: 14, fontFamily: fonts.medium, color: colors.PRIMARY },
  more: { alignSelf: 'center', paddingHorizontal: 30 },
});
