/*
 * Shows the current item in a box and lets the user pick another from a sheet. Opening copies
 * `value` into `pending`; a press on a row, the cross or "CLEAR" settles `pending` and starts the
 * closing, and `applyChoice` reports the result when the sheet has hidden. A dismissal leaves
 * `pending` alone and sets `isDismissed`, which stops the report. The chosen item is not kept for
 * display: the box draws `value`, so the caller has to store what `onValueChange` gives and pass
 * it back.
 */
import { useState, type ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { EVENT_CLOSE_SELECT_INPUT_MODAL, EVENT_OPEN_SELECT_INPUT_MODAL } from '@/analytics/events';
import { FirebaseService } from '@/analytics/FirebaseService';
import { BottomSheet } from './BottomSheet';
import { ButtonSolid } from './ButtonSolid';
import { colors } from './colors';
import { DownArrow } from './DownArrow';
import { Pressable } from './Pressable';
import { SelectList } from './SelectList';
import { canBeChosen, composeSelectRows, type SelectItem } from './selectRows';
import { SheetHeader } from './SheetHeader';
import { Text } from './Text';
import { titleLabel } from './titleLabel';

export interface SelectInputProps<Item extends SelectItem> {
  /** Records, or plain texts that stand for records. */
  data?: readonly (Item | string | null | undefined)[] | null;
  /**
   * The item shown in the box. Its name may be missing if a row with the same id has one. Null or
   * undefined shows the placeholder.
   */
  value?: Item | null;
  /**
   * Also the box's accessible name, the field's name in analytics and, for a sheet without a
   * heading, the sheet's label.
   */
  placeholder?: string;
  /** Called with the chosen item once the sheet has closed, and with the current one on opening. */
  onValueChange?: (item: Item | null | undefined) => void;
  /** Called just before a choice is applied. */
  onSubmitClick?: (isSubmitted: true) => void;
  /** Adds a "CLEAR" button to the sheet. */
  onClearClick?: () => void;
  /**
   * Called when the sheet reports that it is shown, not at the press.
   */
  onOpen?: () => void;
  /**
   * Called last after every closing, whether by a choice, by clearing or by a dismissal.
   */
  onClose?: () => void;
  /** Makes the sheet full-screen and draws each row that can be chosen. */
  renderItem?: (item: Item) => ReactNode;
  /** The heading of a full-screen sheet. */
  startText?: string;
  /**
   * The second part of the heading; it is drawn only along with `renderItem` and `startText`.
   */
  endText?: string;
  /** Draws a button in place of the standard box; it is to call `open`. */
  buttonComponent?: (open: () => void) => ReactNode;
  /** Draws a line after each row. */
  divider?: boolean;
  /**
   * Puts a spinner in place of the arrow and marks the box as busy. It does not block presses;
   * `disabled` does.
   */
  loading?: boolean;
  disabled?: boolean;
  numberOfLines?: number;
  /** Called before the sheet opens, with the name of the item chosen last. */
  metricsFunc?: (metricsData: unknown, name: string | null) => void;
  /**
   * Handed to `metricsFunc` as it is.
   */
  metricsData?: unknown;
  wrapStyle?: StyleProp<ViewStyle>;
  /**
   * Applied to the standard box after its own styles, so it can override even the disabled
   * background.
   */
  viewStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  loadingStyle?: StyleProp<ViewStyle>;
}

/** A dropdown: a box that opens a sheet with a list. The choice applies when the sheet has closed. */
export function SelectInput<Item extends SelectItem>({
  data,
  value,
  placeholder = '',
  onValueChange,
  onSubmitClick,
  onClearClick,
  onOpen,
  onClose,
  renderItem,
  startText,
  endText,
  buttonComponent,
  divider,
  loading = false,
  disabled = false,
  numberOfLines = 1,
  metricsFunc,
  metricsData,
  wrapStyle,
  viewStyle,
  textStyle,
  iconStyle,
  loadingStyle,
}: SelectInputProps<Item>) {
  const rows = composeSelectRows(data ?? []);
  const [isVisible, setIsVisible] = useState(false);
  // What will be applied once the sheet has hidden. It outlives the closing, so that the next
  // opening can give its name to `metricsFunc`.
  const [pending, setPending] = useState<Item | null>();
  // Tells a dismissal from a choice, as `pending` holds an item in both cases.
  const [isDismissed, setIsDismissed] = useState(false);

  const open = () => {
    // Reads `pending` from before this opening; on the first one there is none, and the name is
    // null.
    metricsFunc?.(metricsData, pending?.name ?? null);
    FirebaseService.logEvent(EVENT_OPEN_SELECT_INPUT_MODAL, {
      name: placeholder,
      item_name: value?.name ?? 'null',
      item_value: value?.value ?? 'null',
      list_length: String(data?.length ?? 0),
    });
    // Starting from the current item lets the cross confirm it without a press on a row, and
    // decides whether "CLEAR" is shown.
    setPending(value);
    setIsDismissed(false);
    onValueChange?.(value);
    setIsVisible(true);
  };
  const dismiss = () => {
    // After a choice the sheet takes 200 ms to leave. A tap on the backdrop 100 ms in would
    // otherwise mark the closing as a dismissal, and the choice would be lost.
    if (!isVisible) return;
    setIsDismissed(true);
    setIsVisible(false);
  };
  // Only records the item and starts the closing; the callbacks wait for `applyChoice`. Without an
  // item, as when the cross is pressed with nothing current, the event says "cleared" and nothing
  // is applied.
  const closeWith = (item: Item | null | undefined) => {
    FirebaseService.logEvent(EVENT_CLOSE_SELECT_INPUT_MODAL, {
      name: placeholder,
      item_name: item?.name ?? 'cleared',
      item_value: item ? item.value || item.id : 'cleared',
    });
    setPending(item);
    setIsVisible(false);
  };
  const choose = (item: Item) => {
    // Custom rows are all accepted. In the standard list, a press on a row that fails
    // `canBeChosen` does nothing and the sheet stays open.
    if (renderItem || canBeChosen(item)) closeWith(item);
  };
  const clear = () => {
    onClearClick?.();
    // With null pending, `applyChoice` skips both callbacks for a choice, and the "CLEAR" button
    // goes at once.
    setPending(null);
    setIsVisible(false);
  };
  // Runs when the sheet has hidden, whatever closed it. The order is fixed: `onSubmitClick`,
  // `onValueChange`, then `onClose`.
  const applyChoice = () => {
    if (pending && !isDismissed) {
      onSubmitClick?.(true);
      onValueChange?.(pending);
    }
    // Without this reset, the mark of one dismissal would outlast its closing.
    setIsDismissed(false);
    onClose?.();
  };

  // A list that is missing or empty blocks the standard box but doesn't grey it: the colours
  // follow `disabled` alone. A custom button gets `open` without this check.
  const isDisabled = disabled || !data?.length;
  // A value of `{ id: 2 }` without a name shows the name of the row whose id is 2. If there is no
  // such row, the box is blank rather than showing the placeholder.
  const text = value ? value.name || rows.find(({ id }) => id === value.id)?.name : placeholder;
  return (
    <View style={wrapStyle}>
      {buttonComponent ? (
        buttonComponent(open)
      ) : (
        <Pressable
          role="combobox"
          aria-label={placeholder || undefined}
          // TalkBack reads the old value until there is a new one, even an empty one.
          aria-valuetext={(value && text) || ''}
          aria-expanded={isVisible}
          aria-busy={loading}
          disabled={isDisabled}
          onPress={open}
          style={[styles.box, disabled && styles.disabledBox, viewStyle]}
        >
          <Text
            numberOfLines={numberOfLines}
            style={[styles.text, value && styles.chosen, textStyle]}
          >
            {text}
          </Text>
          {loading ? (
            <ActivityIndicator
              size="small"
              color={disabled ? colors.MENU_ICON : colors.PRIMARY}
              style={loadingStyle}
            />
          ) : (
            <DownArrow color={disabled ? colors.INPUT_BORDER : undefined} style={iconStyle} />
          )}
        </Pressable>
      )}
      <BottomSheet
        isVisible={isVisible}
        accessibilityLabel={titleLabel(startText, endText) || placeholder}
        onBackdropPress={dismiss}
        onBackButtonPress={dismiss}
        onShow={onOpen}
        onHide={applyChoice}
        leaveMs={200}
        style={renderItem ? styles.fullScreen : styles.sheet}
      >
        <View style={renderItem ? styles.fullScreenPanel : styles.panel}>
          {renderItem && startText && (
            <SheetHeader
              title={{ startText, endText }}
              cross={20}
              onClose={() => closeWith(pending)}
              style={styles.header}
            />
          )}
          <SelectList
            rows={rows}
            current={value}
            onPressItem={choose}
            renderItem={renderItem}
            divider={divider}
          />
          {onClearClick && pending && (
            <ButtonSolid title="CLEAR" onPress={clear} style={styles.clear} />
          )}
        </View>
      </BottomSheet>
    </View>
  );
}

/**
 * The normal sheet is transparent, so that its white panel seems to float 15 from the sides and
 * the bottom. The panel grows to 350 at most.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 10, backgroundColor: '#fff' },
  disabledBox: { backgroundColor: colors.DISABLED_BACKGROUND },
  text: { flexShrink: 1, fontSize: 14, color: colors.MENU_ICON },
  chosen: { color: colors.PRIMARY },
  sheet: { paddingHorizontal: 15, backgroundColor: 'transparent' },
  panel: {
    flexShrink: 1,
    maxHeight: 350,
    marginBottom: 15,
    paddingHorizontal: 15,
    backgroundColor: '#fff',
    borderRadius: 5,
  },
  clear: { marginBottom: 15 },
  fullScreen: { flex: 1, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  fullScreenPanel: { flex: 1, padding: 5, gap: 10 },
  header: { padding: 10 },
});
