/*
 * Lays out the search sheet: the heading, the search field and, below them, what fits the state of
 * the search. Without a reply that is the examples, or a spinner while a search runs; with a reply
 * it is two tabs, whose results stay in place during the next search. `useSearchSheet` supplies
 * the reply, the busy flag and the search actions, so only the selected tab is held here. The
 * parent owns the field's ref and is told through `onAnswer` which search to keep.
 */
import { useState, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import type { FormInputHandle } from '@/ui/FormInput';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { TabsView } from '@/ui/TabsView';
import { CategoryDetector } from '../CategoryDetector';
import { SearchField } from '../SearchField';
import type { SavedSearch } from './SavedSearch';
import { SearchExamples } from './SearchExamples';
import { SearchResults } from './SearchResults';
import { useSearchSheet } from './useSearchSheet';

const MODES = [
  { id: 'select-category', name: 'Select category' },
  { id: 'detect-category-by-photo', name: 'Detect category by photo' },
];
/**
 * Takes the ids by their position, so the order of `MODES` matters: the categories must stay first
 * and the photo detector second.
 */
const [SELECT, DETECT] = MODES.map(({ id }) => id);

/** The height of everything but the results: the heading, the field and the edge above the sheet. */
const REST_OF_WINDOW = 250;

interface Props {
  field: Ref<FormInputHandle>;
  /** The search to resume when the customer is back from the catalogue. */
  resumed?: SavedSearch;
  onAnswer: (search: SavedSearch) => void;
  close: () => void;
}

/** The content of the search sheet. It is mounted anew whenever the sheet opens. */
export function SearchContent({ field, resumed, onAnswer, close }: Props) {
  const { height } = useWindowDimensions();
  const sheet = useSearchSheet({ resumed, onAnswer, close });
  const { reply, isBusy } = sheet;
  /** The selected tab. When a search starts or ends, it changes from the photo detector to the categories. */
  const [mode, setMode] = useState(SELECT);
  // Starts with the current value, so that mounting during a search doesn't count as a change.
  const [wasBusy, setWasBusy] = useState(isBusy);
  // Setting state while rendering makes React render again at once, before the old tab is drawn
  // with the new state. The condition ends that: when `isBusy` turns from false to true, both
  // setters run, and in the next pass the two values are equal. Without it the component would
  // render endlessly.
  if (isBusy !== wasBusy) {
    setWasBusy(isBusy);
    setMode(SELECT);
  }

  return (
    <View style={styles.frame}>
      <SheetHeader
        title={{ startText: 'Search', textStyle: styles.title }}
        cross={21}
        onClose={close}
      />
      <Animated.View entering={appearing} style={styles.content}>
        <SearchField
          ref={field}
          form={sheet.form}
          placeholder={reply && 'Type your query'}
          isSearching={isBusy}
          onSearch={sheet.searchText}
          onSpeechResults={sheet.searchText}
          onRecentSearch={sheet.searchAgain}
        >
          {!reply && !isBusy && (
            <SearchExamples
              isPhotoUnknown={sheet.isPhotoUnknown}
              onUseResults={sheet.searchCategory}
            />
          )}
        </SearchField>
        {!reply && isBusy && <LoadingSpinner style={styles.spinner} />}
        {reply && <TabsView tabs={MODES} value={mode} onChange={setMode} />}
        {reply && (
          <View style={[styles.results, { height: height - REST_OF_WINDOW }]}>
            {mode === DETECT ? (
              <CategoryDetector source="tabs" onUseResults={sheet.searchCategory} />
            ) : (
              <SearchResults sheet={sheet} reply={reply} close={close} />
            )}
          </View>
        )}
      </Animated.View>
    </View>
  );
}

/**
 * The content is fully visible 300 ms after it is mounted: a delay of 100 and a fade of 200.
 */
const appearing = FadeIn.delay(100).duration(200);

const styles = StyleSheet.create({
  frame: { flexShrink: 1, gap: 15, padding: SHEET_PADDING, paddingBottom: 0 },
  title: { fontSize: 24 },
  content: { flexShrink: 1, gap: 15 },
  spinner: { marginVertical: 60 },
  results: { flexShrink: 1 },
});
