/** Every action that the action creators of a module make: `ActionOf<typeof ordersActions>`. */
export type ActionOf<Creators> = {
  [Name in keyof Creators]: Creators[Name] extends (...args: never[]) => infer Result
    ? Result extends { type: string }
      ? Result
      : never
    : never;
}[keyof Creators];
