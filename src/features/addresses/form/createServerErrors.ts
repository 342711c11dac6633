interface ServerError {
  value: string;
  message: string;
  /** The request for the check failed: the value may still be valid. */
  isUnchecked?: boolean;
}

/**
 * The server's errors about the fields of a form. Add `rulesOf` to a field's rules: as a validation rule,
 * an error survives a new validation of the form, and applies only while the field has the refused value.
 */
export function createServerErrors<Field extends string>() {
  const refusals = new Map<Field, ServerError>();
  return {
    /** Replaces the field's error. Without `refusal` it is cleared. */
    set(field: Field, refusal?: ServerError): void {
      if (refusal) refusals.set(field, refusal);
      else refusals.delete(field);
    },
    isUnchecked: (field: Field, value: string) => {
      const refusal = refusals.get(field);
      return refusal?.value === value && refusal.isUnchecked === true;
    },
    rulesOf: (field: Field) => ({
      validate: {
        api(value: unknown) {
          const refusal = refusals.get(field);
          return refusal?.value === value ? refusal?.message : true;
        },
      },
    }),
  };
}
