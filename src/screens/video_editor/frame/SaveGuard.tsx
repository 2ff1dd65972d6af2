import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { useAskBeforeLeaving } from '@/platform/page/useAskBeforeLeaving';
import { LeaveQuestion } from './LeaveQuestion';
import { useSaveState } from './useSaveState';

/** Nothing unsaved is lost on the way out. Stands alone: each edit changes whether all is saved. */
export function SaveGuard() {
  const saveState = useSaveState();
  useAskBeforeLeaving(saveState !== 'saved');
  // A page that is closed or reloaded doesn't live as long as the wait before a save.
  useSaveAt('beforeunload', saveState === 'changed');
  // Whoever comes back to this window may have changed the film in another one: each save looks for that.
  useSaveAt('focus', true);
  return <LeaveQuestion isAsking={saveState === 'failed'} />;
}

function useSaveAt(event: 'beforeunload' | 'focus', isWanted: boolean) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!isWanted) return undefined;
    const save = () => void dispatch(saveVideo({ delay: 0 }));
    window.addEventListener(event, save);
    return () => window.removeEventListener(event, save);
  }, [dispatch, event, isWanted]);
}
