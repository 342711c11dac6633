const SHORTEST_PASSWORD = 6;

export const passwordRules = { required: true, minLength: SHORTEST_PASSWORD };

/** The rules for a new password. The form must name its two fields "password" and "passwordVerify". */
export const newPasswordRules = {
  // Validate `passwordVerify` again when `password` changes: the two may match now.
  password: { ...passwordRules, deps: 'passwordVerify' },
  passwordVerify: {
    ...passwordRules,
    validate: {
      passwordVerify: (typed: string | undefined, values: { password?: string }) =>
        typed === values.password,
    },
  },
} as const;
