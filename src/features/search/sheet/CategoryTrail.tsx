import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';
import type { CategoryNode } from './categoryTree';

interface Props {
  /** The opened categories, the top one first. */
  trail: CategoryNode[];
  /** Called with the category to return to; without one for "All Categories". */
  onGoBack: (category?: CategoryNode) => void;
}

/** The breadcrumbs of the opened categories. A press returns to one of them. */
export function CategoryTrail({ trail, onGoBack }: Props) {
  return (
    <Text style={styles.trail}>
      {/* TalkBack can press links within a text, but no buttons. */}
      <Text role="link" onPress={() => onGoBack()}>
        All Categories
      </Text>
      {trail.map((category, index) => (
        <Text key={category.id}>
          {' > '}
          <Text
            role="link"
            onPress={() => onGoBack(category)}
            style={index === trail.length - 1 && styles.last}
          >
            {category.name}
          </Text>
        </Text>
      ))}
    </Text>
  );
}

const styles = StyleSheet.create({
  trail: { fontSize: 14, lineHeight: 24, color: colors.PRIMARY },
  last: { color: colors.BLOCK_TEXT },
});
