import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { LayoutChangeEvent } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { colors } from '@/ui/colors';
import { Pressable } from '@/ui/Pressable';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import type { SectionLink } from './getSections';
import type { Section } from './usePageScroll';

interface Props {
  links: SectionLink[];
  isLoading: boolean;
  /** Whether the header sticks to the top, with the page scrolled beneath it. */
  isRaised: boolean;
  onPress: (target: Section) => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** The links to the page's sections, which stay at the top while the page scrolls. */
export function SectionHeader({ links, isLoading, isRaised, onPress, onLayout }: Props) {
  const press = ({ name, target }: SectionLink) => {
    CrashlyticsService.log(`Sticky header scroll to ${name}`);
    onPress(target);
  };
  return (
    <View style={[styles.header, isRaised && styles.raised]} onLayout={onLayout}>
      {isLoading ? (
        <ActivityIndicator size="small" color={colors.PRIMARY} />
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.names}
        >
          {links.map((link, index) => (
            <View key={link.name} style={styles.entry}>
              {index > 0 && <Text style={styles.separator}>|</Text>}
              <Pressable role="link" hitSlop={10} onPress={() => press(link)}>
                <Text style={styles.name}>{link.name}</Text>
              </Pressable>
            </View>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    justifyContent: 'center',
    height: 40,
    borderBottomWidth: 1,
    borderBottomColor: '#fff',
    backgroundColor: '#fff',
  },
  raised: {
    borderBottomColor: colors.PACKAGE_BORDER,
    backgroundColor: colors.NOTIFICATION_BACKGROUND,
  },
  names: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 20 },
  entry: { flexDirection: 'row', alignItems: 'center' },
  separator: { marginHorizontal: 10, color: colors.PACKAGE_BORDER },
  name: { fontSize: 14, color: colors.PRIMARY },
});
