import { useRef, useState, type ReactNode, type Ref } from 'react';
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { RecentSearch } from '@/api/records/lookwell';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { FormInput, type FormInputHandle } from '@/ui/FormInput';
import { Icons } from '@/ui/Icons';
import { InputEnd } from '@/ui/InputEnd';
import { lazyWhenIdle } from '@/ui/lazyWhenIdle';
import { Pressable } from '@/ui/Pressable';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { getShownSearches } from './manualSearchList';
import { RecentSearches } from './RecentSearches';

const SearchPlaceholderText = lazyWhenIdle(
  async () => (await import('./SearchPlaceholderText')).SearchPlaceholderText,
);
const VoiceRecognitionButton = lazyWhenIdle(
  async () => (await import('./VoiceRecognitionButton')).VoiceRecognitionButton,
);

type SearchForm = UseFormReturn<{ term: string }>;

interface Props {
  /** Its field "term" holds the text. */
  form: SearchForm;
  ref?: Ref<FormInputHandle>;
  /** Stands in the empty field in place of the search examples. */
  placeholder?: string;
  isSearching: boolean;
  /** Shows the spinner, but leaves the field usable. */
  isLoading?: boolean;
  /** Called with the text as typed, even if it is too short for a search. */
  onSearch: (text: string) => void;
  onSpeechResults: (text: string) => void;
  onRecentSearch: (entry: RecentSearch) => void;
  /** The recent searches replace this content. Without it, they cover what is below the field. */
  children?: ReactNode;
}

/** The search field with its buttons and, while it is being edited, the recent searches. */
export function SearchField({
  form,
  ref,
  placeholder,
  isSearching,
  isLoading = false,
  onSearch,
  onSpeechResults,
  onRecentSearch,
  children,
}: Props) {
  const text = useWatch({ control: form.control, name: 'term' });
  const [isEditing, setIsEditing] = useState(false);
  const focus = () => form.setFocus('term');
  const isBusy = isSearching || isLoading;
  const manualSearchList = useAppSelector((state) => selectUserState(state).manualSearchList);
  const searches = isEditing && !isSearching ? getShownSearches(manualSearchList, text) : [];

  /**
   * In a browser, a press on a recent search blurs the field before the press counts. The time-out keeps
   * the list mounted until then.
   */
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stay = () => clearTimeout(leaving.current);
  const leave = () => {
    leaving.current = setTimeout(() => setIsEditing(false));
  };

  return (
    <>
      <View onFocus={stay} onBlur={leave} style={styles.block}>
        <View style={styles.row}>
          <View style={styles.field}>
            <FormInput
              ref={ref}
              control={form.control}
              name="term"
              hideErrors
              aria-label="Search"
              placeholder={placeholder ?? 'Search:'}
              autoCorrect={false}
              returnKeyType="search"
              submitBehavior="submit"
              onFocus={() => setIsEditing(true)}
              onSubmitEditing={() => onSearch(text)}
              icon={
                <View style={styles.end}>
                  <InputEnd
                    showClear={text.length > 0}
                    onPressIcon={() => form.setValue('term', '')}
                  />
                  <VoiceRecognitionButton onSpeechResults={onSpeechResults} />
                </View>
              }
            />
            {!text && !placeholder && (
              <Pressable aria-hidden tabIndex={-1} onPress={focus} style={styles.examples}>
                <Text style={styles.spacer}>Search:</Text>
                <SearchPlaceholderText />
              </Pressable>
            )}
          </View>
          <PressableView
            aria-label="Search for parts"
            aria-busy={isBusy}
            disabled={!text}
            onPress={() => onSearch(text)}
            style={styles.button}
          >
            {isBusy ? (
              <ActivityIndicator size={24} color="#fff" />
            ) : (
              <Icons name="search" width={24} height={24} fill="#fff" />
            )}
          </PressableView>
        </View>
        {searches.length > 0 && (
          <RecentSearches
            searches={searches}
            isFloating={!children}
            onPress={(entry) => {
              setIsEditing(false);
              onRecentSearch(entry);
            }}
            onHide={() => setIsEditing(false)}
          />
        )}
      </View>
      {searches.length === 0 && children}
    </>
  );
}

const styles = StyleSheet.create({
  block: {
    flexShrink: 1,
    // The field's own height: above the keyboard, only the recent searches shrink.
    minHeight: 44,
    // The recent searches lie over what follows. Keep the `zIndex` while they are hidden: a change would make
    // React Native move the text input into another native view, which ends its focus.
    zIndex: 1,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  examples: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 13,
    right: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    overflow: 'hidden',
  },
  /** As wide as the field's own placeholder beneath it. */
  spacer: { fontSize: 14, opacity: 0 },
  button: {
    width: 52,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.MAIN_ACTION,
    borderRadius: 4,
  },
});
