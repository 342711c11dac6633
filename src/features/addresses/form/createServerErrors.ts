interface ServerError {
  value: string;
  message: string;
  /** The value couldn't be checked, which says nothing against it. */
  isUnchecked?: boolean;
}

/**
 * What the server has said against the values of a form's fields. As a rule of the field a refusal
 * survives every other check of the form, and counts for as long as the field holds the value.
 */
export function createServerErrors<Field extends string>() {
  const refusals = new Map<Field, ServerError>();
  return {
    /** Without a refusal the field is free of the one before. */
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
