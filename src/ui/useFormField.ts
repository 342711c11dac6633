import {
  get,
  useController,
  type FieldError,
  type FieldErrors,
  type FieldPath,
  type FieldValues,
  type UseControllerProps,
} from 'react-hook-form';

/** What binds a field to a form. */
export interface FormFieldProps<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
> extends Omit<UseControllerProps<Values, Name>, 'disabled' | 'exact'> {
  /** Error records by field name; needed only for errors that the form itself doesn't hold. */
  errors?: FieldErrors<Values>;
}

/** Registers a field with its form. The field re-renders when its error changes, whatever its screen does. */
export function useFormField<Values extends FieldValues, Name extends FieldPath<Values>>({
  errors,
  ...binding
}: FormFieldProps<Values, Name>) {
  const { field, fieldState } = useController(binding);
  const error: FieldError | undefined = fieldState.error ?? get(errors, binding.name);
  return { field, error };
}
