import type { PayloadAction } from '@reduxjs/toolkit';

/** For the many reducers that only put the payload into a field. */
export const fieldSetter =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, { payload }: PayloadAction<State[Field]>) => {
    state[field] = payload;
  };
