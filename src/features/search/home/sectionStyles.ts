import { StyleSheet } from 'react-native';

/** How the home page's sections stand below each other. */
export const sectionStyles = StyleSheet.create({
  section: { gap: 10, paddingVertical: 10 },
  title: { paddingHorizontal: 15 },
  /** Of cards beside each other. Their shadows need room within the strip that scrolls. */
  row: { gap: 15, paddingHorizontal: 15, paddingVertical: 6 },
});
