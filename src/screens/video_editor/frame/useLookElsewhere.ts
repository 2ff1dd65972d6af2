import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { saveVideo } from '@/data/video_editor/videoEditorActions';

/** Whoever comes back to this window may have changed the film in another one: each save looks for that. */
export function useLookElsewhere() {
  const dispatch = useDispatch();
  useEffect(() => {
    const look = () => void dispatch(saveVideo({ delay: 0 }));
    window.addEventListener('focus', look);
    return () => window.removeEventListener('focus', look);
  }, [dispatch]);
}
