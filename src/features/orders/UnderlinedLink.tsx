import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { TextLink } from '@/ui/TextLink';

/** A lesser thing to do, at the right edge of what it belongs to. */
export const UnderlinedLink = (props: Omit<ComponentProps<typeof TextLink>, 'style'>) => (
  <TextLink {...props} style={styles.link} />
);

const styles = StyleSheet.create({ link: { alignSelf: 'flex-end' } });
