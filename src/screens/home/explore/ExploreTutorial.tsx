import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { logError } from '@/core/activity/appActivitySlice';
import { isExploreLandingSelector } from '@/core/home_state/homeScreenSlice';
import { isFirstTime } from '@/platform/storage/isFirstTime';
import { lazyOverlay } from '@/ui/lazy/lazyOverlay';

const ExploreVeskTutorialVideo = lazyOverlay(async () => {
  return (await import('@/shared/media/video_modal/ExploreVeskTutorialVideo'))
    .ExploreVeskTutorialVideo;
});

const WATCHED = 'exploreTutorialWatched';

/** Opens by itself at the first visit on this device that the user has chosen, and never again. */
export function ExploreTutorial() {
  const dispatch = useDispatch();
  const hasVideo = Boolean(useSelector(configSelector)?.video?.exploreVesks);
  const isLanding = useSelector(isExploreLandingSelector);
  const [isVisible, setIsVisible] = useState(false);
  const isDue = hasVideo && !isLanding;

  useEffect(() => {
    if (!isDue) return;
    isFirstTime(WATCHED)
      .then(isFirst => isFirst && setIsVisible(true))
      .catch(error => dispatch(logError({ event: 'ExploreTutorial: error', error })));
  }, [dispatch, isDue]);

  if (!isDue) return null;
  return <ExploreVeskTutorialVideo isVisible={isVisible} onClose={() => setIsVisible(false)} />;
}
