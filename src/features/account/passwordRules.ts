const SHORTEST_PASSWORD = 6;

/** Of a field for a password. */
export const passwordRules = { required: true, minLength: SHORTEST_PASSWORD };

/** Of the two fields in which a new password is typed: "password" and "passwordVerify". */
export const newPasswordRules = {
  // Once both were checked, correcting the first one may settle the second.
  password: { ...passwordRules, deps: 'passwordVerify' },
  passwordVerify: {
    ...passwordRules,
    validate: {
      passwordVerify: (typed: string | undefined, values: { password?: string }) =>
        typed === values.password,
    },
  },
} as const;
