import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { fonts } from '@/ui/fonts';
import { HtmlText } from '@/ui/HtmlText';

/** What the marketplace says about the chosen question. */
export function QuestionNotice({ html }: { html: string }) {
  const { width } = useWindowDimensions();
  return (
    <View style={styles.box}>
      <HtmlText html={html} style={TEXT} contentWidth={width - 60} />
    </View>
  );
}

const TEXT = { fontFamily: fonts.bold, color: '#856404' } as const;

const styles = StyleSheet.create({
  box: {
    marginBottom: 20,
    paddingVertical: 10,
    paddingHorizontal: 15,
    borderRadius: 5,
    backgroundColor: '#fff3cd',
  },
});
