import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useUpdateReferenceOrderMutation } from '@/features/orders/ordersApi';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FormInput } from '@/ui/FormInput';
import { Text } from '@/ui/Text';

export interface Reference {
  id: number;
  value: string;
}

interface Props {
  id: number;
  /** As it is now. */
  reference: string;
  isOrder: boolean;
  onSaved: (changed: Reference) => void;
}

const RULES = { required: true, maxLength: 100 };

/** Edits a reference, or removes it. */
export function ReferenceForm({ id, reference, isOrder, onSaved }: Props) {
  const dispatch = useAppDispatch();
  const [updateReferenceOrder, { isLoading, originalArgs }] = useUpdateReferenceOrderMutation();
  const { control, handleSubmit } = useForm({ mode: 'all', defaultValues: { reference } });

  const save = async (value: string) => {
    const changed = { id, value };
    if (isOrder) {
      const { error } = await updateReferenceOrder(changed);
      if (error) return;
    }
    onSaved(changed);
    const done = value ? (reference ? 'edited' : 'added') : 'removed';
    const message = `Reference was successfully ${done}`;
    dispatch(showTimeoutAlert({ type: 'success', message }));
  };

  const isRemoving = isLoading && originalArgs?.value === '';
  return (
    <View style={styles.form}>
      {!reference && (
        <Text style={styles.hint}>
          You can add a custom reference text for each part in the order for your personal use
        </Text>
      )}
      <FormInput
        multiline
        control={control}
        name="reference"
        placeholder="Reference text"
        rules={RULES}
        numberOfLines={3}
        style={styles.text}
      />
      <View style={styles.buttons}>
        {reference !== '' && (
          <ButtonOutlined
            title="REMOVE"
            disabled={isLoading}
            loading={isRemoving}
            onPress={() => void save('')}
            style={styles.button}
          />
        )}
        <ButtonSolid
          title="SAVE"
          disabled={isLoading}
          loading={isLoading && !isRemoving}
          onPress={handleSubmit((values) => save(values.reference))}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10 },
  hint: { fontSize: 14, lineHeight: 20, color: colors.BLOCK_TEXT },
  text: { minHeight: 80 },
  buttons: { flexDirection: 'row', gap: 15 },
  button: { flex: 1 },
});
