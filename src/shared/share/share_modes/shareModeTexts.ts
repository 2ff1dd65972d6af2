import { EShareMode } from '@/data/content/records/shareMode';

const namesOfModes = {
  [EShareMode.ANYONE]: 'Anyone',
  [EShareMode.REQUIRE_LOGIN]: 'RequireLogin',
  // The same choice, with the access code on top.
  [EShareMode.TEAM_ONLY_ALLOW_JOIN]: 'RequireLogin',
  [EShareMode.TEAM_ONLY]: 'TeamOnly',
  [EShareMode.NO_ONE]: 'NoOne',
} as const satisfies Record<EShareMode, string>;

/** The keys of a mode's title and description; none for a mode that this version doesn't know. */
export function getShareModeTexts(mode: EShareMode | null | undefined) {
  const name = mode && Object.hasOwn(namesOfModes, mode) && namesOfModes[mode];
  if (!name) return null;
  return {
    title: `share.shareType${name}Title`,
    description: `share.shareType${name}Desc`,
  } as const;
}
