import { navigate, replace } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import { isWeb } from '@/platform/os';

/** After a deletion: there is nothing left to go back to. */
export function leaveForHome() {
  const { StackName, Home } = Routes.HomeStack;
  giveUpWork(() => (isWeb ? replace : navigate)(StackName, { screen: Home }));
}
