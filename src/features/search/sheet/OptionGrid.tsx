/*
 * Shows the options of an open question as a grid, with the owner's header and the question's
 * title scrolling in the same list. The choice goes back to the owner, which then supplies the
 * next question.
 */
import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import type { LookwellOption } from '@/api/records/lookwell';
import { getQuestionTitle, type OpenQuestion } from '@/features/vehicles/lookwellReply';
import { SmartSearchHeading } from '@/features/vehicles/SmartSearchHeading';
import { SmartSearchListItem } from '@/features/vehicles/SmartSearchListItem';
import { ResultGrid } from './ResultGrid';

const HEIGHT_WITH_PICTURE = 150;
const HEIGHT_IN_WORDS = 65;

interface Props {
  /** Stands above the question. */
  header: ReactElement;
  /**
   * Without a question the grid has no cells and shows just the header.
   */
  question: OpenQuestion | undefined;
  /** The next question is loading. */
  isLoading?: boolean;
  onChoose: (option: LookwellOption) => void;
}

/** A question with its options. */
export function OptionGrid({ header, question, isLoading = false, onChoose }: Props) {
  const options = question?.options ?? [];
  // One picture is enough to make all cells 150 high, since the grid takes a single height. Only
  // null counts as no picture.
  const hasPictures = options.some(({ image }) => image !== null);
  // The question's name is part of the key, so an option with the same content in the next
  // question gets a new cell. While loading, the old options stay but their title is hidden.
  return (
    <ResultGrid
      items={options}
      getKey={({ content }) => `${question?.queryName} ${content}`}
      cellHeight={hasPictures ? HEIGHT_WITH_PICTURE : HEIGHT_IN_WORDS}
      renderCell={(option) => (
        <SmartSearchListItem
          item={option}
          loading={isLoading}
          onPress={onChoose}
          containerStyle={styles.option}
        />
      )}
      header={
        <>
          {header}
          {question && !isLoading && (
            <SmartSearchHeading>{getQuestionTitle(question)}</SmartSearchHeading>
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ option: { flex: 1 } });
