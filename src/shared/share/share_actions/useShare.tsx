import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { isRequestNotificationPermissionsModalShownSelector } from '@/core/activity/appActivitySelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import type { EShareMode } from '@/data/content/records/shareMode';
import { getVeskId, getVeskShareId } from '@/data/content/vesks/veskIds';
import { useIsMounted } from '@/platform/lifecycle/useIsMounted';
import { isWeb } from '@/platform/os';
import { push } from '@/platform/push/push';
import { getShareModeTexts } from '@/shared/share/share_modes/shareModeOptions';
import { isPlaylist, type ShareItem } from '@/data/sharing/sharePanelRecords';
import {
  clearSharePanelState,
  hideSharePanel,
  sharePanelIsHidingSelector,
  sharePanelVisibleSelector,
} from '@/data/sharing/sharePanelSlice';
import type { RootState } from '@/root/store/rootReducer';
import { TeamsShareModal } from '../teams_share/TeamsShareModal';
import { RequestNotificationPermissionsModal } from './RequestNotificationPermissionsModal';
import { getOpenSharePlaylistLinkParams, getOpenShareVeskLinkParams } from './shareLinks';
import { useOpenSharePlaylistLink, useOpenShareVeskLink } from './useOpenShareLink';

/** After a share, phones offer once to tell about views and answers. */
function useNotificationPrompt() {
  const store = useStore<RootState>();
  const [isOpen, setIsOpen] = useState(false);
  const isMounted = useIsMounted();

  const offer = async () => {
    const wasShown = isRequestNotificationPermissionsModalShownSelector(store.getState());
    if (isWeb || wasShown) return;
    const permission = await push.getPermission().catch(() => null);
    if (permission && !permission.isDetermined && isMounted.current) setIsOpen(true);
  };

  const dialog = (
    <RequestNotificationPermissionsModal isVisible={isOpen} onClose={() => setIsOpen(false)} />
  );
  return { offer, dialog };
}

interface Options {
  shareData: ShareItem | null;
  /** In place of the item's own mode. */
  shareMode?: EShareMode | null;
  from?: string;
}

/** What the share panel and the share section have in common. */
export function useShare({ shareData, shareMode, from }: Options) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { is_teams_related } = useSelector(activeOrganizationSelector);
  const openShareVeskLink = useOpenShareVeskLink();
  const openSharePlaylistLink = useOpenSharePlaylistLink();
  const prompt = useNotificationPrompt();
  const teams = useTeamsHandOff();

  const texts = getShareModeTexts(shareMode ?? shareData?.sharing_mode);

  // Built once for an item: a link that changed with every drawing would be no use.
  const shareLinkParams = useMemo(() => {
    if (!shareData) return null;
    const { subject } = shareData;
    return isPlaylist(shareData)
      ? getOpenSharePlaylistLinkParams({ playlist: shareData, subject, t })
      : getOpenShareVeskLinkParams({
          veskShareId: getVeskShareId(shareData),
          veskSubject: subject,
          t,
        });
  }, [shareData, t]);

  const handleShareItem = async () => {
    if (!shareData) return;
    const { id, subject } = shareData;
    if (isPlaylist(shareData)) {
      const props = { [shareData.is_quiz ? 'quiz_id' : 'playlist_id']: id, from };
      dispatch(trackEvent({ event: 'share', props }));
      await openSharePlaylistLink({ playlist: shareData, subject });
    } else {
      dispatch(trackEvent({ event: 'share', props: { vesk_id: getVeskId(shareData), from } }));
      await openShareVeskLink({ veskShareId: getVeskShareId(shareData), veskSubject: subject });
    }
    void prompt.offer();
    dispatch(hideSharePanel());
  };

  return {
    shareModeTitle: texts ? t(texts.title) : 'None',
    shareModeDescription: texts ? t(texts.description) : 'None',
    hasTeamsShare: Boolean(is_teams_related && shareData),
    shareLinkParams,
    handleShareItem,
    handleOpenTeamsModal: teams.open,
    isAwaitingOpenTeams: teams.isAwaited,
    /** What sharing opens: the people of Teams, and afterwards the question for notifications. */
    dialogs: (
      <>
        {teams.isOpen && shareData && (
          <TeamsShareModal closeModal={teams.close} item={shareData} onShare={prompt.offer} />
        )}
        {prompt.dialog}
      </>
    ),
  };
}

/** One dialog shows at a time: that of Teams waits until the share panel has gone. */
function useTeamsHandOff() {
  const dispatch = useDispatch();
  const isPanelGone = useSelector(
    (state: Parameters<typeof sharePanelVisibleSelector>[0]) =>
      !sharePanelVisibleSelector(state) && !sharePanelIsHidingSelector(state),
  );
  const [isAsked, setIsAsked] = useState(false);

  return {
    isAwaited: isAsked && !isPanelGone,
    isOpen: isAsked && isPanelGone,
    open() {
      setIsAsked(true);
      dispatch(hideSharePanel());
    },
    close() {
      setIsAsked(false);
      dispatch(clearSharePanelState());
    },
  };
}
