/*
 * Edits the note of one prepared package in a modal. Opening it through the ref fills the form
 * with the package's note and keeps the package as the sheet's content. SAVE, after validation,
 * and REMOVE, with an empty text, both go through updateNote, which stores the note, closes the
 * modal and then tells the parent.
 */
import { useImperativeHandle, type Ref } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { CustomModal } from '@/ui/CustomModal';
import { FormInput } from '@/ui/FormInput';
import { useSheet } from '@/ui/useSheet';
import { tryToStore } from '../prepared/tryToStore';
import { changePreparedReturn } from '../preparedReturns';
import type { ReturnsPackage } from '../ReturnsPackage';

export interface PackageNoteModalHandle {
  openModal: (prepared: ReturnsPackage) => void;
}

interface Props {
  ref: Ref<PackageNoteModalHandle>;
  successUpdate: () => void;
}

/**
 * A note of 1000 characters is accepted. With 1001, handleSubmit doesn't call updateNote, so
 * nothing is stored and the modal stays open.
 */
const RULES = { maxLength: 1000 };

/** The customer's comment on a package. */
export function PackageNoteModal({ ref, successUpdate }: Props) {
  const { height } = useWindowDimensions();
  const { isVisible, content: prepared, open, close } = useSheet<ReturnsPackage>();
  const { control, handleSubmit, reset } = useForm({
    mode: 'onChange',
    defaultValues: { note: '' },
  });
  useImperativeHandle(ref, () => ({
    openModal(next) {
      // The form outlives a single opening. Without the reset, text typed for one package would
      // appear for the next.
      reset({ note: next.note });
      open(next);
    },
  }));

  const updateNote = (note: string) => {
    if (!prepared) return;
    // Only the note is replaced; the other fields are taken from the package passed to the
    // callback.
    const change = (before: ReturnsPackage) => ({ ...before, note });
    // On failure, keep the modal open so that the typed text isn't lost.
    if (!tryToStore(() => changePreparedReturn(prepared, change))) return;
    close();
    successUpdate();
  };
  return (
    <CustomModal
      isVisible={isVisible}
      title={{ startText: 'Set', endText: 'comment' }}
      onBackdropPress={close}
      onBackButtonPress={close}
    >
      <View style={styles.form}>
        <FormInput
          multiline
          hideErrors
          control={control}
          name="note"
          placeholder="Comment"
          rules={RULES}
          numberOfLines={3}
          style={[styles.text, { maxHeight: height / 3 }]}
        />
        <View style={styles.buttons}>
          {prepared?.note && (
            <ButtonOutlined title="REMOVE" onPress={() => updateNote('')} style={styles.button} />
          )}
          <ButtonSolid
            title="SAVE"
            onPress={handleSubmit(({ note }) => updateNote(note))}
            style={styles.button}
          />
        </View>
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  form: { gap: 15, paddingBottom: 10 },
  text: { minHeight: 80 },
  buttons: { flexDirection: 'row', gap: 15 },
  button: { flex: 1 },
});
