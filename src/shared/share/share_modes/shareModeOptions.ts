import Lock from 'lucide-react-native/icons/lock';
import LogIn from 'lucide-react-native/icons/log-in';
import UsersRound from 'lucide-react-native/icons/users-round';
import Building from 'lucide-react-native/icons/building-2';
import { EShareMode } from '@/data/content/records/shareMode';

/** The choices, in the order of both lists. */
export const shareModeOptions = [
  { type: EShareMode.ANYONE, Icon: UsersRound },
  // With an access code it is still this choice.
  { type: EShareMode.REQUIRE_LOGIN, secondType: EShareMode.TEAM_ONLY_ALLOW_JOIN, Icon: LogIn },
  { type: EShareMode.TEAM_ONLY, Icon: Building },
  { type: EShareMode.NO_ONE, Icon: Lock },
];

export type ShareModeOptionEntry = (typeof shareModeOptions)[number];
