import type { UserRecord } from '@/data/accounts/userRecords';

/** The kinds of creator filters, as events name them. */
export const ECreatorFilterType = {
  all: 'all',
  me: 'me',
  everyone_but_me: 'everyone_but_me',
  user: 'user',
} as const;
export type ECreatorFilterType = (typeof ECreatorFilterType)[keyof typeof ECreatorFilterType];

export function getCreatorFilterType(
  creatorIds: readonly number[] | null,
  userId: number | undefined,
): ECreatorFilterType {
  if (!creatorIds) return ECreatorFilterType.all;
  if (creatorIds.length > 1) return ECreatorFilterType.everyone_but_me;
  return creatorIds[0] === userId ? ECreatorFilterType.me : ECreatorFilterType.user;
}

/** By first name, as plain text: those without one come last. */
export function getOtherCreators(creators: readonly UserRecord[], userId: number | undefined) {
  return creators
    .filter(({ id }) => id !== userId)
    .sort(({ first_name: a }, { first_name: b }) => {
      if (a === b) return 0;
      if (!a || !b) return a ? -1 : 1;
      return a < b ? -1 : 1;
    });
}
