import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fonts } from '@/ui/fonts';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';

const MARGIN = 20;

interface Props {
  backgroundColor: string;
  /** Drawn as large as its box allows. */
  picture: ReactNode;
  headlineColor: string;
  description: string;
  descriptionColor: string;
  /** Spread over the width of the slide. */
  buttons: ReactNode;
}

/** One page of the onboarding: a picture with a few words, over the whole screen. */
export function Slide({
  backgroundColor,
  picture,
  headlineColor,
  description,
  descriptionColor,
  buttons,
}: Props) {
  const { height, fontScale } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      alwaysBounceVertical={false}
      style={{ backgroundColor }}
      contentContainerStyle={[
        styles.content,
        { paddingTop: top + MARGIN, paddingBottom: bottom + MARGIN },
      ]}
    >
      <View aria-hidden style={{ height: (height - 60) / 2 / fontScale }}>
        {picture}
      </View>
      <View>
        <Text style={styles.firstLine}>INDIA&apos;S ONLY</Text>
        <Text role="heading" style={[styles.headline, { color: headlineColor }]}>
          Spare Parts Expert
        </Text>
        <Text style={[styles.description, { color: descriptionColor }]}>{description}</Text>
      </View>
      <View style={styles.buttons}>{buttons}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 20, paddingHorizontal: MARGIN },
  firstLine: { fontSize: 18, fontFamily: fonts.bold, color: '#fff' },
  headline: { marginTop: 5, fontSize: 32, fontFamily: fonts.black },
  description: { marginTop: 15, fontSize: 14, lineHeight: 21 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 'auto' },
});
