/*
 * Stacks the recognised facts above the heading of the open question. It keeps no state: the
 * filters, the question and the loading flag come from the parent, and removing a fact is handed
 * back to it.
 */
import { StyleSheet, View } from 'react-native';
import type { LookwellFilter } from '@/api/records/lookwell';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { KnownFacts } from '../KnownFacts';
import { getQuestionTitle, type OpenQuestion } from '../lookwellReply';
import { SmartSearchHeading } from '../SmartSearchHeading';

interface Props {
  filters: LookwellFilter[];
  question: OpenQuestion | undefined;
  /**
   * The placeholder is laid over the header, so the facts and the question stay mounted beneath
   * it.
   */
  isLoading: boolean;
  onRemoveFilter: (filter: LookwellFilter) => void;
}

/** What is known of a number plate's car, and what is still to be asked. */
export const DetectedCar = ({ filters, question, isLoading, onRemoveFilter }: Props) => (
  <View style={styles.header}>
    <KnownFacts title="Details of the Detected Car" filters={filters} onRemove={onRemoveFilter} />
    {question && <SmartSearchHeading>{getQuestionTitle(question)}</SmartSearchHeading>}
    {isLoading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
  </View>
);

const styles = StyleSheet.create({ header: { gap: 14, paddingBottom: 10 } });
