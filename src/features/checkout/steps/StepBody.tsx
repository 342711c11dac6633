import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/ui/colors';
import { FormScrollView } from '@/ui/FormScrollView';

interface Props extends ComponentProps<typeof FormScrollView> {
  /** Stays at the bottom of the screen: the button to the next step. */
  footer?: ReactNode;
}

/** The scrolling body of a checkout step. */
export function StepBody({ footer, ...props }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <FormScrollView {...props} />
      {footer && <View style={[styles.footer, { paddingBottom: bottom + PADDING }]}>{footer}</View>}
    </>
  );
}

const PADDING = 10;

const styles = StyleSheet.create({
  footer: { padding: PADDING, borderTopWidth: 1, borderTopColor: colors.SEPARATOR },
});
