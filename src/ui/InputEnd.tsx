import { isValidElement, type ReactElement, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from './colors';
import { Icons, type IconName } from './Icons';
import { Pressable } from './Pressable';

export interface InputEndProps {
  /** Shows a spinner. */
  loading?: boolean;
  /** Shows a cross that calls `onPressIcon`. */
  showClear?: boolean;
  icon?: IconName | ReactElement;
  onPressIcon?: () => void;
  /** Whether a password field hides its text. The eye icon, which calls `onPressEye`, changes that. */
  isHidden?: boolean;
  onPressEye?: () => void;
}

/** The spinner and the icons over the right end of a text field. */
export function InputEnd({
  loading,
  showClear,
  icon,
  onPressIcon,
  isHidden,
  onPressEye,
}: InputEndProps) {
  return (
    <>
      {loading && <ActivityIndicator size="small" color={colors.PRIMARY} />}
      {showClear && (
        <Piece label="Clear" onPress={onPressIcon}>
          <Icons name="cross" width={14} height={14} fill={colors.PRIMARY} />
        </Piece>
      )}
      {onPressEye && (
        <Piece label={isHidden ? 'Show password' : 'Hide password'} onPress={onPressEye}>
          <Icons
            name="eye"
            width={24}
            height={24}
            fill={isHidden ? colors.MENU_ICON : colors.PRIMARY}
          />
        </Piece>
      )}
      {icon && (
        <Piece label={isValidElement(icon) ? undefined : icon} onPress={onPressIcon}>
          {isValidElement(icon) ? (
            icon
          ) : (
            <Icons name={icon} width={24} height={24} fill={colors.MAIN_ACTION} />
          )}
        </Piece>
      )}
    </>
  );
}

interface PieceProps {
  label: string | undefined;
  onPress: (() => void) | undefined;
  children: ReactNode;
}

function Piece({ label, onPress, children }: PieceProps) {
  if (!onPress) return <View style={styles.piece}>{children}</View>;
  return (
    <Pressable
      role="button"
      aria-label={label}
      onPress={onPress}
      hitSlop={{ top: 10, bottom: 10, left: 4, right: 4 }}
      style={styles.piece}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  piece: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
});
