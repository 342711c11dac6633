/*
 * Offers a way out to an external shop's search, with the part's brand and number as the keywords.
 * A press builds the address from the settings and the part, then passes it to the platform's link
 * opener.
 */
import { StyleSheet, View } from 'react-native';
import type { PartInfo } from '@/api/records/parts';
import { serializeParams } from '@/api/serializeParams';
import { settings } from '@/config/settings';
import { links } from '@/platform/links';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

/**
 * A part with brand "X" and number "123" is searched for as "X 123". A missing brand name is
 * filtered out, leaving no stray space. Without a number the keywords stay empty, even if the
 * brand is known.
 */
function getSearchUrl({ brand, number }: PartInfo): string {
  const query = serializeParams({
    ie: 'UTF8',
    camp: settings.OUTSIDE_SEARCH_CAMP,
    creative: settings.OUTSIDE_SEARCH_CREATIVE,
    index: 'automotive',
    keywords: number ? [brand?.name, number].filter(Boolean).join(' ') : '',
    linkCode: 'ur2',
    tag: settings.OUTSIDE_SEARCH_TAG,
  });
  return `${settings.OUTSIDE_SEARCH_URL}?${query}`;
}

/** Leads to another shop for a part that nobody offers here. */
export function OutsideSearch({ part }: { part: PartInfo }) {
  // The catch keeps a failure to open the link from becoming an unhandled rejection; the user then
  // simply stays on this page.
  const search = () => links.open(getSearchUrl(part)).catch(() => undefined);
  return (
    <View style={styles.row}>
      <Text style={styles.label}>Search on:</Text>
      <PressableView role="link" aria-label="Search on Amazon" style={styles.logo} onPress={search}>
        <Text style={styles.name}>amazon</Text>
      </PressableView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { fontSize: 12, color: colors.MENU_ICON },
  logo: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 100,
    height: 31,
    borderRadius: 4,
    backgroundColor: '#232f3e',
  },
  name: { fontSize: 17, fontFamily: fonts.bold, color: '#fff' },
});
