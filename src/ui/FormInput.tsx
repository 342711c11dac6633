import {
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type ComponentProps,
  type ComponentRef,
  type Ref,
} from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { AppState, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { CopyOverlay } from './CopyOverlay';
import { ErrorLine } from './ErrorLine';
import { ruleValue, textFieldError } from './fieldErrors';
import { fonts } from './fonts';
import { Icons } from './Icons';
import { InputEnd, type InputEndProps } from './InputEnd';
import { Text } from './Text';
import { TextInput } from './TextInput';
import { toPlainPunctuation } from './toPlainPunctuation';
import { useFormField, type FormFieldProps } from './useFormField';

export interface FormInputHandle {
  focus: () => void;
  blur: () => void;
}

type InputProps = Omit<
  ComponentProps<typeof TextInput>,
  'ref' | 'value' | 'defaultValue' | 'onBlur' | 'onLayout'
>;

interface Props<Values extends FieldValues, Name extends FieldPath<Values>>
  extends
    InputProps,
    FormFieldProps<Values, Name>,
    Pick<InputEndProps, 'loading' | 'showClear' | 'icon' | 'onPressIcon'> {
  ref?: Ref<FormInputHandle>;
  hideErrors?: boolean;
  /** The compact variant. */
  slim?: boolean;
  /** Puts "Deliver to" before a field named "pin". */
  label?: string;
  /** Copies the value when the field is pressed. */
  hasCopy?: boolean;
  /** Drops needless white space while the customer types. */
  needRemoveSpaces?: boolean;
  /** Replaces curly quotes and long dashes while the customer types. */
  needPlainPunctuation?: boolean;
  /** Phone sign-in is on: the error text of a wrong username mentions phone numbers, too. */
  flagPhoneAuthorization?: boolean;
  /** Called with the text as stored. */
  onTextInputChange?: (text: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  inputContainerStyle?: StyleProp<ViewStyle>;
  /** Called with the layout of the whole field, not of the text input alone. */
  onLayout?: ComponentProps<typeof View>['onLayout'];
}

const COUNTED_FIELDS = ['address', 'addressLine', 'reference'];

/** Replaces repeated white space by one space, but keeps line breaks. A blank text becomes empty. */
const removeSpaces = (text: string) => text.trim() && text.replace(/[^\S\n]{2,}/g, ' ');

/**
 * The text field of every form, bound to one field of the form. An `onChangeText` replaces the default
 * handler, and has to store the text in the form. Properties not named here go to the text input.
 */
export function FormInput<Values extends FieldValues, Name extends FieldPath<Values>>({
  ref,
  control,
  name,
  rules,
  defaultValue,
  shouldUnregister,
  errors,
  hideErrors = false,
  editable = true,
  slim = false,
  label,
  secureTextEntry = false,
  loading,
  showClear,
  icon,
  onPressIcon,
  hasCopy = false,
  needRemoveSpaces = false,
  needPlainPunctuation = false,
  flagPhoneAuthorization,
  onTextInputChange,
  style,
  containerStyle,
  inputContainerStyle,
  onLayout,
  ...inputProps
}: Props<Values, Name>) {
  const { field, error } = useFormField({
    control,
    name,
    rules,
    defaultValue,
    shouldUnregister,
    errors,
  });
  const text = String(field.value ?? '');
  const errorText = error && textFieldError(error, { name, rules, flagPhoneAuthorization });
  const maxLength = ruleValue(rules?.maxLength);
  // Decided on mount: a later change of the rules neither adds nor removes the counter.
  const [hasCounter] = useState(maxLength !== undefined && COUNTED_FIELDS.includes(name));
  const [isHidden, setIsHidden] = useState(secureTextEntry);
  const [endWidth, setEndWidth] = useState(0);

  const input = useRef<ComponentRef<typeof TextInput>>(null);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state !== 'active') input.current?.blur();
    });
    return () => subscription.remove();
  }, []);

  const storeText = (typed: string) => {
    const spaced = needRemoveSpaces ? removeSpaces(typed) : typed;
    const stored = needPlainPunctuation ? toPlainPunctuation(spaced) : spaced;
    field.onChange(stored);
    onTextInputChange?.(stored);
  };

  return (
    <View style={containerStyle} onLayout={onLayout}>
      <View style={[styles.row, inputContainerStyle]}>
        {name === 'phone' && (
          <View style={styles.country}>
            <Text style={styles.countryCode}>+91</Text>
          </View>
        )}
        {name === 'pin' && label && (
          <View style={styles.deliverTo}>
            <Icons
              name="map-marker"
              width={24}
              height={24}
              fill={colors.PRIMARY}
              style={styles.marker}
            />
            <Text style={styles.deliverToText}>Deliver to</Text>
          </View>
        )}
        <TextInput
          placeholderTextColor={colors.MENU_ICON}
          // For screen readers: the placeholder is gone once the field is filled.
          aria-label={inputProps.placeholder}
          accessibilityHint={hideErrors ? undefined : errorText}
          maxLength={maxLength}
          onChangeText={storeText}
          {...inputProps}
          ref={(instance) => {
            input.current = instance;
            field.ref(instance);
          }}
          value={text}
          onBlur={field.onBlur}
          editable={editable}
          secureTextEntry={isHidden}
          style={[
            styles.input,
            slim && styles.slim,
            inputProps.multiline && styles.multiline,
            !editable && styles.readOnly,
            name === 'phone' && styles.afterCountry,
            hasCopy && styles.besideCopy,
            endWidth > 0 && { paddingRight: endWidth + 20 },
            style,
          ]}
        />
        <View
          onLayout={({ nativeEvent }) => setEndWidth(nativeEvent.layout.width)}
          style={styles.end}
        >
          <InputEnd
            loading={loading}
            showClear={showClear}
            icon={icon}
            onPressIcon={onPressIcon}
            isHidden={isHidden}
            onPressEye={secureTextEntry ? () => setIsHidden(!isHidden) : undefined}
          />
        </View>
        {hasCopy && <CopyOverlay value={text} />}
      </View>
      {(!hideErrors || hasCounter) && (
        <View style={styles.under}>
          {!hideErrors && (
            <ErrorLine text={errorText} style={hasCounter ? styles.besideCounter : styles.alone} />
          )}
          {hasCounter && <Text style={styles.counter}>{`${text.length}/${maxLength}`}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'stretch' },
  country: {
    justifyContent: 'center',
    paddingHorizontal: 10,
    backgroundColor: colors.DISABLED_BACKGROUND,
    borderWidth: 1,
    borderRightWidth: 0,
    borderColor: colors.INPUT_BORDER,
    borderTopLeftRadius: 4,
    borderBottomLeftRadius: 4,
  },
  countryCode: { fontSize: 14, color: colors.BLOCK_TEXT },
  deliverTo: { flexDirection: 'row', alignItems: 'center', gap: 4, marginRight: 10 },
  // The icon is narrower than its box: align its drawing with the left edge of the fields.
  marker: { marginLeft: -5 },
  deliverToText: { fontSize: 12, fontFamily: fonts.medium, color: colors.PRODUCT_LABEL },
  input: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 12,
    fontSize: 14,
    color: colors.PRIMARY,
    backgroundColor: '#fff',
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 4,
  },
  slim: { minHeight: 34, paddingVertical: 6, paddingHorizontal: 8, fontSize: 12 },
  multiline: { verticalAlign: 'top' },
  readOnly: { color: colors.BLOCK_TEXT, backgroundColor: colors.DISABLED_BACKGROUND },
  afterCountry: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  besideCopy: { paddingRight: 56 },
  end: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  under: { flexDirection: 'row', justifyContent: 'flex-end' },
  alone: { flex: 1 },
  besideCounter: { width: '82%' },
  counter: {
    width: '18%',
    paddingVertical: 2,
    fontSize: 12,
    color: colors.MENU_ICON,
    textAlign: 'right',
  },
});
