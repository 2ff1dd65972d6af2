/** For the many selectors that only read a field of their slice. */
export const fieldSelector =
  <Root, State>(slice: (root: Root) => State) =>
  <Field extends keyof State>(field: Field) =>
  (root: Root) =>
    slice(root)[field];
