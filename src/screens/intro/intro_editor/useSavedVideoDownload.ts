import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { getLocalUrlPath } from '@/data/uploads/media_files/getLocalUrlPath';
import { tellFailure } from '@/ui/toasts/tellFailure';

/** Brings a vesk's video to the phone, so that its editor can open it. */
export function useSavedVideoDownload(onDownloaded: (localVideoUri: string) => void) {
  const dispatch = useDispatch();
  const [isDownloading, setIsDownloading] = useState(false);
  const request = useRef<{ cancel(): void }>(undefined);

  /** What arrives after this opens nothing. */
  const cancel = () => {
    request.current?.cancel();
    request.current = undefined;
    setIsDownloading(false);
  };
  useEffect(() => () => request.current?.cancel(), []);

  const download = async (url: string) => {
    const running = getLocalUrlPath(url);
    if (!running) {
      tellFailure();
      return;
    }
    request.current = running.request;
    setIsDownloading(true);
    const isCurrent = () => request.current === running.request;
    const end = () => {
      request.current = undefined;
      setIsDownloading(false);
    };
    try {
      const localVideoUri = await running.promise;
      if (!isCurrent()) return;
      end();
      onDownloaded(localVideoUri);
    } catch (error) {
      if (!isCurrent()) return;
      end();
      dispatch(logError({ event: 'TellYourStory.handleEditVideo: error', error }));
      tellFailure(error);
    }
  };

  return { isDownloading, download, cancel };
}
