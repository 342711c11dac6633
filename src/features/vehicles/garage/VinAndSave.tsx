import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import type { CarChoice } from '../CarChoice';
import { VinField } from '../VinField';

interface Props {
  control: Control<CarChoice>;
  title: string;
  isSaving: boolean;
  /** If missing, there is no button to save the car. */
  onSave?: () => void;
}

/** Takes a car's VIN, which may be left out, and saves the car. */
export function VinAndSave({ control, title, isSaving, onSave }: Props) {
  return (
    <View style={styles.fields}>
      <VinField control={control} name="vin" />
      {onSave && (
        <ButtonSolid title={title} textStyle={styles.save} loading={isSaving} onPress={onSave} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 14 },
  save: { fontSize: 16 },
});
