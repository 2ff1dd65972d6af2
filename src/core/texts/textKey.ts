import type { ParseKeys } from 'i18next';

/** A key that has its text: for tables and parameters. */
export type TextKey = ParseKeys;

/** The last part of the keys in a group: `TextIn<'addQuestion'>`. */
export type TextIn<Group extends string> = TextKey extends infer Key
  ? Key extends `${Group}.${infer Name}`
    ? Name
    : never
  : never;
