/*
 * Lays out a fixed list of reasons as cards in a horizontal scroll view under a title. It takes no
 * props and reads no state, so the content changes only by editing the list.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { PageTitle } from '@/ui/PageTitle';
import { ScrollView } from '@/ui/ScrollView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { sectionStyles } from './sectionStyles';

/**
 * as const keeps each icon as a literal type, which lets TypeScript check it against the names
 * that Icons accepts. The titles are also the React keys, so they must differ; the icons may
 * repeat, as 'original' does.
 */
const REASONS = [
  {
    icon: 'original',
    title: 'Original Products',
    description: 'Only reliable parts from trusted Aftermarket brands',
  },
  {
    icon: 'affordable',
    title: 'Affordable Rates',
    description:
      "Repairing a damaged vehicle can be expensive. Using the aftermarket products is a good solution if you're on a budget",
  },
  {
    icon: 'original',
    title: 'Wide Variety',
    description:
      'We have something for everyone when it comes to aftermarket products. Just apply the "Aftermarket" filter in the catalogue and check the offers',
  },
] as const;

/** The advantages of aftermarket parts, which aren't made by the car's maker. */
export const WhySection = () => (
  <View style={sectionStyles.section}>
    <PageTitle
      secondLine
      startText="Why Choose"
      endText="Aftermarket Products ?"
      style={sectionStyles.title}
    />
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={sectionStyles.row}
    >
      {REASONS.map(({ icon, title, description }) => (
        <ShadowContainer key={title} contentContainerStyle={styles.card}>
          <Icons name={icon} width={42} height={42} fill={colors.MAIN_ACTION} />
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.text}>{description}</Text>
        </ShadowContainer>
      ))}
    </ScrollView>
  </View>
);

/**
 * A card is 205 wide and at least 180 high, so a long description makes it grow instead of being
 * cut. The padding of 15 on both sides leaves 175 for the text.
 */
const styles = StyleSheet.create({
  card: { width: 205, minHeight: 180, gap: 10, padding: 15 },
  title: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: { fontSize: 12, lineHeight: 16, color: colors.BLOCK_TEXT },
});
