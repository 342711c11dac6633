import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { getPageButtons } from './getPageButtons';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface Props {
  /** How many items the list has. */
  size: number | undefined;
  /** How many of them stand on a page. */
  limit: number | undefined;
  /** The current page, counted from 1. */
  page: number;
  onChangePage: (page: number) => void;
  maxVisibleItems?: number;
  style?: StyleProp<ViewStyle>;
}

/** The page numbers under a list; three dots stand for the pages left out between them. */
export function PaginationView({
  size = 0,
  limit = 0,
  page,
  onChangePage,
  maxVisibleItems,
  style,
}: Props) {
  const buttons = getPageButtons(Math.ceil(size / limit), page, maxVisibleItems);
  if (buttons.length === 0) return null;
  return (
    <View style={[styles.bar, style]}>
      {buttons.map((button) => {
        const isCurrent = button.page === page;
        return (
          <Pressable
            key={button.page}
            role="button"
            aria-label={`Page ${button.page}`}
            aria-current={isCurrent && 'page'}
            onPress={() => onChangePage(button.page)}
            style={[styles.cell, button.isDots && styles.dotsCell]}
          >
            {button.isDots ? (
              <View style={styles.dots}>
                <View style={styles.dot} />
                <View style={styles.dot} />
                <View style={styles.dot} />
              </View>
            ) : (
              <View style={[styles.number, isCurrent && styles.currentNumber]}>
                <Text style={isCurrent ? styles.currentText : styles.text}>{button.page}</Text>
              </View>
            )}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 10,
  },
  // In a narrow window the cells close up: the numbers keep their size.
  cell: { flexShrink: 1, flexBasis: 46, alignItems: 'center', paddingVertical: 10 },
  dotsCell: { flexBasis: 30 },
  number: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 36,
    height: 36,
    paddingHorizontal: 2,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.PRIMARY,
    backgroundColor: '#fff',
  },
  currentNumber: { borderColor: colors.MAIN_ACTION, backgroundColor: colors.MAIN_ACTION },
  text: { color: colors.PRIMARY },
  currentText: { color: '#fff' },
  dots: { flexDirection: 'row', alignItems: 'center', height: 36 },
  dot: {
    width: 6,
    height: 6,
    marginHorizontal: 2,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.PRIMARY,
  },
});
