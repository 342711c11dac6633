import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TextLink } from '@/ui/TextLink';

/** A link for a secondary action, aligned to the right. */
export const UnderlinedLink = (props: Omit<ComponentProps<typeof TextLink>, 'style'>) => (
  <TextLink {...props} style={styles.link} />
);

const styles = StyleSheet.create({ link: { alignSelf: 'flex-end' } });
