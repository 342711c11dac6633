/*
 * Fills the sheet before the first reply with a list of sample queries, each a label with its
 * value. The rows are plain text and don't react to a press. After a photo without a recognised
 * category, a message and another photo detector follow, whose category goes to the parent through
 * `onUseResults`. Nothing is stored here: the props and the width of the window decide what is
 * shown.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { CategoryDetector } from '../CategoryDetector';
import { SEARCH_EXAMPLES } from '../searchExamples';

/**
 * The limit itself counts as narrow: at a width of 340 the labels shrink from 12 to 11 and the
 * values from 12 to 10, at 341 they don't.
 */
const NARROW_WINDOW = 340;

interface Props {
  /** No category was recognised in the last photo: the sheet offers to try another one. */
  isPhotoUnknown: boolean;
  onUseResults: (category: string) => void;
}

/** The content of the search sheet before the first search. */
export function SearchExamples({ isPhotoUnknown, onUseResults }: Props) {
  const isNarrow = useWindowDimensions().width <= NARROW_WINDOW;
  return (
    <View style={styles.block}>
      <View>
        <Text style={styles.title}>Search Examples</Text>
        {SEARCH_EXAMPLES.map(({ label, value }) => (
          <View key={label} style={styles.row}>
            <Text style={[styles.label, isNarrow && styles.narrowLabel]}>{label}</Text>
            <Text numberOfLines={1} style={[styles.value, isNarrow && styles.narrowValue]}>
              {value}
            </Text>
          </View>
        ))}
      </View>
      {isPhotoUnknown && (
        <>
          <Text style={styles.message}>{Messages.imageNotRecognized}</Text>
          <CategoryDetector source="modal" onUseResults={onUseResults} />
        </>
      )}
    </View>
  );
}

/**
 * Only `value` may shrink in a row. A long value is therefore cut to its one line, while the label
 * beside it keeps its full width.
 */
const styles = StyleSheet.create({
  block: { flexShrink: 1, gap: 15, marginBottom: 20 },
  title: {
    marginBottom: 10,
    fontSize: 14,
    fontFamily: fonts.semiBold,
    color: colors.BLOCK_TEXT,
    textAlign: 'center',
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 15,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
  },
  label: { fontSize: 12, color: colors.BLOCK_TEXT },
  narrowLabel: { fontSize: 11 },
  value: { flexShrink: 1, fontSize: 12, fontFamily: fonts.semiBold, color: colors.BLOCK_TEXT },
  narrowValue: { fontSize: 10 },
  message: { fontSize: 14, color: colors.STEP_HEADER_SELECTED, textAlign: 'center' },
});
