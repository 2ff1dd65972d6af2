import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { log } from '@/core/activity/appActivitySlice';
import { supportChat } from '@/core/tracking/supportChat';
import {
  displayModeSelector,
  sharedWithFilterSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { setDisplayMode, setSharedWithFilter } from '@/data/stats/attributes/attributesSlice';
import { hasDistributionsSelector } from '@/data/stats/lists/analyticsSelectors';
import { countAnew, setFilterBottomSheetOpen } from '@/data/stats/lists/analyticsSlice';
import { type DisplayMode, ESharedWithFilter } from '@/data/stats/statsRecords';

const record = (handler: string, data?: object) =>
  log({ event: `FilterMenuBottomSheet.${handler}`, data });

/** The choices of one opening of the menu; they hold once they are applied. */
export function useFilterMenu(isOpen: boolean) {
  const dispatch = useDispatch();
  const displayMode = useSelector(displayModeSelector);
  const sharedWithFilter = useSelector(sharedWithFilterSelector);
  const isDistributed = useSelector(hasDistributionsSelector) === true;
  const articleId = useSelector(configSelector)?.intercom?.lockedCommunicationHubArticleId;
  const [mode, setMode] = useState(displayMode);
  const [channels, setChannels] = useState(sharedWithFilter);
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    setMode(displayMode);
    setChannels(sharedWithFilter);
  }

  return {
    mode,
    channels,
    isDistributed,
    chooseMode(chosen: DisplayMode) {
      const handler = chosen === 'percentage' ? 'handlePercentsPress' : 'handleAbsolutePress';
      dispatch(record(handler, { displayMode }));
      setMode(chosen);
    },
    chooseAll: () => setChannels([]),
    chooseShared() {
      if (isDistributed) return setChannels([ESharedWithFilter.COMMUNICATION_HUB]);
      dispatch(record('handleLockedSharedWith'));
      if (articleId) void supportChat.displayArticle(articleId);
    },
    toggle(channel: ESharedWithFilter) {
      const isHub = channel === ESharedWithFilter.COMMUNICATION_HUB;
      dispatch(record(isHub ? 'handleCommunicationHubPress' : 'handleOrganicallyPress'));
      setChannels(before =>
        before.includes(channel)
          ? before.filter(each => each !== channel)
          : [...before, channel].sort(),
      );
    },
    apply() {
      const isOtherChannels = channels.join() !== sharedWithFilter.join();
      if (isOtherChannels || mode !== displayMode) {
        dispatch(record('handleSharedWithFilter', { sharedWithFilter }));
        if (isOtherChannels) dispatch(setSharedWithFilter(channels));
        if (mode !== displayMode) dispatch(setDisplayMode(mode));
        dispatch(countAnew());
      }
      dispatch(setFilterBottomSheetOpen(false));
    },
  };
}
