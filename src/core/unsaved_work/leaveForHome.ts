import { navigate, replace } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isWeb } from '@/platform/os';
import { giveUpWork } from './unsavedWork';

/** There is nothing to go back to: it was deleted, or belongs to the organization before. */
export function leaveForHome() {
  const { StackName, Home } = Routes.HomeStack;
  giveUpWork(() => (isWeb ? replace : navigate)(StackName, { screen: Home }));
}
