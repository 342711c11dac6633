import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { settings } from '@/config/settings';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from './colors';
import { Icons, type IconName } from './Icons';
import { Pressable } from './Pressable';
import { Text } from './Text';

const PLATFORM_FEE_COVERS = [
  'Catalogue Management',
  'Brand Aggregation',
  'Post-Sales Support',
  'Return Facility',
  'Free Reverse Shipping',
  'Secure Payment Transactions',
];

/** Explanations that several screens give, as simple markup. */
const CONTENTS = {
  platformFee:
    '<span>The platform fee supports a wide range of services designed to ensure convenience, reliability, and satisfaction throughout your journey. Here’s what the platform fee covers:</span>' +
    `<ul>${PLATFORM_FEE_COVERS.map((item) => `<li>${item}</li>`).join('')}</ul>` +
    `<a href="https://help.${settings.MAIN_DOMAIN}/knowledge/article/174">Find out more</a>`,
};

interface Props {
  icon?: IconName;
  width?: number;
  height?: number;
  color?: string;
  /** Before the icon, and pressable with it. */
  text?: string;
  textComponent?: () => ReactNode;
  hideIcon?: boolean;
  /** The heading of the explanation. */
  title?: string;
  /** The explanation; simple markup is drawn as such. */
  message?: string;
  /** One of the ready explanations, in place of `message`. */
  content?: keyof typeof CONTENTS;
  /** Milliseconds between the press and the explanation. */
  delay?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An icon, or a text with one, that explains something in the app's modal alert. */
export function TooltipView({
  icon = 'info',
  width = 24,
  height = 24,
  color = colors.PRIMARY,
  text,
  textComponent,
  hideIcon = false,
  title,
  message,
  content,
  delay = 0,
  onPress,
  style,
}: Props) {
  const dispatch = useAppDispatch();
  const hasText = !!text || !!textComponent;

  const explain = () => {
    onPress?.();
    const alertMessage = content ? CONTENTS[content] : message;
    if (!alertMessage) return;
    setTimeout(() => dispatch(showAlert({ alertHeader: title ?? null, alertMessage })), delay);
  };

  return (
    <Pressable
      role="button"
      aria-label={hasText ? undefined : title || 'More information'}
      hitSlop={12}
      onPress={explain}
      style={[styles.row, style]}
    >
      {text && <Text>{text}</Text>}
      {textComponent?.()}
      {!hideIcon && (
        <Icons
          name={icon}
          width={width}
          height={height}
          fill={color}
          style={hasText && styles.iconAfterText}
        />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  iconAfterText: { marginLeft: 3 },
});
