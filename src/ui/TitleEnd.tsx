import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from './colors';
import { Title } from './Title';

/** The last words of a heading, which stand out. */
export function TitleEnd({ style, ...props }: ComponentProps<typeof Title>) {
  return <Title {...props} style={[styles.end, style]} />;
}

const styles = StyleSheet.create({ end: { color: colors.MAIN_ACTION } });
