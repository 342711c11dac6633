/*
 * Loads the reasons for a cancellation and binds a select and, if needed, a comment field to the
 * form that its parent owns. `CancelModal` only watches the same query, so mounting this form is
 * what starts the request. The rules set here are checked when the parent submits.
 */
import { useWatch, type Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { selectOrdersState } from '@/store/ordersReducer';
import { colors } from '@/ui/colors';
import { FormInput } from '@/ui/FormInput';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Select } from '@/ui/Select';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { ordersApi } from '../ordersApi';

/** The code of the reason that requires a comment. */
const OTHER = 'other';

/**
 * An option of the select. `id` and `value` hold the same code, such as "price".
 */
interface Reason {
  id: string;
  /** The reason's code. */
  value: string;
  name: string;
}

export interface CancelReasonValues {
  /**
   * Null until the customer chooses, and for good if there are no reasons to choose from.
   */
  reason: Reason | null;
  comment: string;
}

/** Asks why an order or an item of it is to be cancelled. */
export function CancelReasonForm({ control }: { control: Control<CancelReasonValues> }) {
  const { isFetching, isError, refetch } = ordersApi.useGetCancelReasonsQuery();
  const { cancelReasons } = useAppSelector(selectOrdersState);
  const chosen = useWatch({ control, name: 'reason' });

  // `isFetching` is also true during a retry, so the spinner replaces the notice then.
  if (isFetching) return <LoadingSpinner size="small" />;
  if (isError) return <UnavailableNotice onRetry={refetch} />;
  // No field is registered in this case, so no required rule blocks a cancellation without a
  // reason.
  if (cancelReasons.length === 0) return null;
  return (
    <View style={styles.form}>
      <Text style={styles.text}>
        Your opinion is very important for us. Please, inform us about reason of your decision:
      </Text>
      <Select
        control={control}
        name="reason"
        rules={{ required: true }}
        data={cancelReasons.map(({ reason, name }) => ({ id: reason, value: reason, name }))}
        placeholder="Select reason"
        onValueChange={() => undefined}
      />
      {chosen?.value === OTHER && (
        <FormInput
          control={control}
          name="comment"
          rules={{ required: true }}
          placeholder="Comment"
          multiline
          numberOfLines={3}
          needRemoveSpaces
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
