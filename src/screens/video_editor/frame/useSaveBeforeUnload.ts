import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { saveVideo } from '@/data/video_editor/videoEditorActions';

/** A page that is closed or reloaded doesn't live as long as the wait before a save. */
export function useSaveBeforeUnload(hasChanges: boolean) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!hasChanges) return undefined;
    const save = () => void dispatch(saveVideo({ delay: 0 }));
    window.addEventListener('beforeunload', save);
    return () => window.removeEventListener('beforeunload', save);
  }, [dispatch, hasChanges]);
}
