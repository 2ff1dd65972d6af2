import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { logError } from '@/core/activity/appActivitySlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { ExploreVeskTutorialVideo } from '@/shared/media/video_modal/ExploreVeskTutorialVideo';

const WATCHED = 'exploreTutorialWatched';

/** Opens by itself at the first visit on this device, and never again. */
export function ExploreTutorial() {
  const dispatch = useDispatch();
  const hasVideo = Boolean(useSelector(configSelector)?.video?.exploreVesks);
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    if (!hasVideo) return;
    deviceStorage
      .getItem(WATCHED)
      .then(watched => {
        if (watched) return undefined;
        setIsVisible(true);
        return deviceStorage.setItem(WATCHED, 'true');
      })
      .catch(error => dispatch(logError({ event: 'ExploreTutorial: error', error })));
  }, [dispatch, hasVideo]);

  return <ExploreVeskTutorialVideo isVisible={isVisible} onClose={() => setIsVisible(false)} />;
}
