import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Icons, type IconName } from './Icons';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { useAnnouncement } from './useAnnouncement';

type AlertMessageType = 'success' | 'warning' | 'error' | 'processing' | 'default';

interface Look {
  box: ViewStyle;
  color?: string;
  icon?: IconName;
}

/** The colour of the text and the icon, for the types that have one. */
export const ALERT_COLORS = {
  success: colors.ALERT_SUCCESS_TEXT,
  warning: colors.PRIMARY,
  error: colors.ALERT_ERROR_TEXT,
};

const LOOKS: Record<AlertMessageType, Look> = {
  success: {
    box: { backgroundColor: colors.ALERT_SUCCESS_BACKGROUND },
    color: ALERT_COLORS.success,
    icon: 'alert-success',
  },
  warning: { box: { backgroundColor: '#cdf3ff' }, color: ALERT_COLORS.warning, icon: 'warning' },
  error: {
    box: { backgroundColor: colors.ALERT_ERROR_BACKGROUND },
    color: ALERT_COLORS.error,
    icon: 'error',
  },
  processing: { box: { backgroundColor: colors.PAYMENT_IN_PROCESS_BACKGROUND } },
  default: { box: { backgroundColor: '#fff', borderWidth: 1, borderColor: '#aaa' } },
};

interface Props {
  type?: AlertMessageType;
  message?: string;
  /**
   * Whether screen readers announce the message when it appears. Default: for errors and successes, as they
   * answer the customer's last action. Turn it off for an error that belongs to an entry of a list.
   */
  isAnnounced?: boolean;
  /** Replaces the type's icon. */
  icon?: IconName;
  /** Draws something in the icon's place; it is given the type's icon name. */
  iconComponent?: (icon: IconName | undefined) => ReactNode;
  /** Draws something in the text's place. */
  messageComponent?: () => ReactNode;
  /** Shows a small cross in the corner instead of the type's icon. */
  close?: boolean;
  onPress?: () => void;
  /** The style of the box. The type's background and border override it. */
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/** A short message in a box whose colour and icon tell its kind. */
export function AlertMessage({
  type,
  message,
  isAnnounced = type === 'error' || type === 'success',
  icon,
  iconComponent,
  messageComponent,
  close = false,
  onPress,
  style,
  titleStyle,
  children,
}: Props) {
  useAnnouncement(isAnnounced ? message : undefined, true);
  const look = type && LOOKS[type];
  const boxStyle = [styles.box, style, look?.box];
  const content = (
    <>
      <View style={styles.row}>
        {close && (
          <Icons name="cross" width={16} height={16} fill={colors.PRIMARY} style={styles.cross} />
        )}
        {iconComponent ? iconComponent(look?.icon) : !close && renderIcon(icon, look)}
        {messageComponent ? (
          messageComponent()
        ) : (
          <Text
            role={isAnnounced ? 'alert' : undefined}
            style={[
              styles.message,
              close && styles.messageAlone,
              look?.color && { color: look.color },
              titleStyle,
            ]}
          >
            {message}
          </Text>
        )}
      </View>
      {children}
    </>
  );
  return onPress ? (
    <Pressable role="button" onPress={onPress} style={boxStyle}>
      {content}
    </Pressable>
  ) : (
    <View style={boxStyle}>{content}</View>
  );
}

function renderIcon(icon: IconName | undefined, look: Look | undefined) {
  const name = icon ?? look?.icon;
  return (
    name && (
      <Icons
        name={name}
        width={24}
        height={24}
        fill={look?.color ?? colors.PRIMARY}
        style={styles.icon}
      />
    )
  );
}

const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    paddingVertical: 10,
    paddingHorizontal: 15,
    marginVertical: 10,
    borderRadius: 10,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  cross: { position: 'absolute', top: -5, right: -14 },
  icon: { marginRight: 10 },
  message: { flexShrink: 1, width: '90%', fontFamily: fonts.bold, fontSize: 14, lineHeight: 22 },
  messageAlone: { width: '100%', paddingRight: 8 },
});
