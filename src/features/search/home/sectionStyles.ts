import { StyleSheet } from 'react-native';

/** The styles that all sections of the home page share. */
export const sectionStyles = StyleSheet.create({
  section: { gap: 10, paddingVertical: 10 },
  title: { paddingHorizontal: 15 },
  /** A horizontal list of cards. The vertical padding keeps their shadows from being clipped. */
  row: { gap: 15, paddingHorizontal: 15, paddingVertical: 6 },
});
