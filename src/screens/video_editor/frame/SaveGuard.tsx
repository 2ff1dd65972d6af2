import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import { LeaveQuestion } from './LeaveQuestion';
import { useLookElsewhere } from './useLookElsewhere';
import { useSaveBeforeUnload } from './useSaveBeforeUnload';
import { useSaveState } from './useSaveState';

/** Nothing unsaved is lost on the way out. Stands alone: each edit changes whether all is saved. */
export function SaveGuard() {
  const saveState = useSaveState();
  useAskBeforeLeaving(saveState !== 'saved');
  useSaveBeforeUnload(saveState === 'changed');
  useLookElsewhere();
  return <LeaveQuestion isAsking={saveState === 'failed'} />;
}
