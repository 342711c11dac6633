/*
 * Shows a heading for damaged parts, for best offers or for both, depending on the filters in the
 * query, and below it the number of results. Each heading carries a longer explanation as its info
 * text. With neither filter, the line with the count stands alone.
 */
import { StyleSheet, View } from 'react-native';
import type { SearchParameters } from '@/api/records/catalogue';
import { colors } from '@/ui/colors';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';

const DAMAGED_PARTS =
  'Car parts with minor damage from storage or transportation, available at significantly reduced prices. Each item includes detailed photos of defects and a thorough description. Shop with confidence — all products come with a hassle-free return policy.';
const BEST_OFFERS =
  '"Best Offer" products are items listed at the most competitive price within their category. They are carefully selected to provide exceptional value for money, making them stand out among similar products. Buyers can confidently choose these items, knowing they represent the best deal available in terms of cost and quality.';

interface Props {
  /**
   * Also supplies the search text that is repeated after the count.
   */
  query: SearchParameters;
  /** How many parts there are in all, once that is known. */
  total?: number;
}

/** The title of a list with damaged parts or best offers, and the number of results. */
export function ListTitle({ query, total }: Props) {
  // A total of 12 for "brake" reads `12 results found for "brake"`; an empty query leaves out the
  // ending. While the total is undefined, a non-breaking space keeps the line's height, so the
  // content below does not jump. A total of 0 is still printed.
  const { searchQuery } = query;
  return (
    <View style={styles.title}>
      {query['filter[damaged]'] && (
        <PageTitle slim startText="Damaged Parts" endText="Catalog" info={DAMAGED_PARTS} />
      )}
      {query['filter[bestOffer]'] && (
        <PageTitle slim startText="Best Offer Parts" endText="Catalog" info={BEST_OFFERS} />
      )}
      <Text style={styles.result}>
        {total === undefined
          ? '\u00a0'
          : `${total} results found${searchQuery ? ` for "${searchQuery}"` : ''}`}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { gap: 6, paddingHorizontal: 10, paddingTop: 8, paddingBottom: 4 },
  result: { fontSize: 12, color: colors.BLOCK_TEXT },
});
