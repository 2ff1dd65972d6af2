import type { LucideIcon } from 'lucide-react-native';
import Building from 'lucide-react-native/icons/building-2';
import Lock from 'lucide-react-native/icons/lock';
import LogIn from 'lucide-react-native/icons/log-in';
import UsersRound from 'lucide-react-native/icons/users-round';
import type { TextIn } from '@/core/texts/textKey';
import { EShareMode } from '@/data/content/records/shareMode';

type NameIn<Key> = Key extends `shareType${infer Name}Title` ? Name : never;

interface ShareModeLook {
  /** In the keys of its texts, `shareType<name>Title` and `shareType<name>Desc`. */
  name: NameIn<TextIn<'share'>>;
  Icon: LucideIcon;
}

const { ANYONE, REQUIRE_LOGIN, TEAM_ONLY, TEAM_ONLY_ALLOW_JOIN, NO_ONE } = EShareMode;

const looks: Record<EShareMode, ShareModeLook> = {
  [ANYONE]: { name: 'Anyone', Icon: UsersRound },
  [REQUIRE_LOGIN]: { name: 'RequireLogin', Icon: LogIn },
  // The same choice, with the access code on top.
  [TEAM_ONLY_ALLOW_JOIN]: { name: 'RequireLogin', Icon: LogIn },
  [TEAM_ONLY]: { name: 'TeamOnly', Icon: Building },
  [NO_ONE]: { name: 'NoOne', Icon: Lock },
};

export interface ShareModeOptionEntry {
  type: EShareMode;
  /** Another mode that is this choice. */
  secondType?: EShareMode;
  Icon: LucideIcon;
}

/** The choices, in the order of both lists. */
export const shareModeOptions = (Object.keys(looks) as EShareMode[])
  .filter(type => type !== TEAM_ONLY_ALLOW_JOIN)
  .map((type): ShareModeOptionEntry => {
    const secondType = type === REQUIRE_LOGIN ? TEAM_ONLY_ALLOW_JOIN : undefined;
    return { type, secondType, Icon: looks[type].Icon };
  });

/** The keys of a mode's title and description; none for a mode that this version doesn't know. */
export function getShareModeTexts(mode: EShareMode | null | undefined) {
  if (!mode || !Object.hasOwn(looks, mode)) return null;
  const { name } = looks[mode];
  return {
    title: `share.shareType${name}Title`,
    description: `share.shareType${name}Desc`,
  } as const;
}
