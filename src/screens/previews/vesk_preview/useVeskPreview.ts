import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useToken } from '@/core/http/vesksApi';
import { navigate } from '@/core/navigation/navigate';
import type { ScreenParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { useUserCanEdit } from '@/data/content/vesks/useUserCanEdit';
import { copyVesk, deleteVesk } from '@/data/content/vesks/veskActions';
import { getVeskShareId } from '@/data/content/vesks/veskIds';
import { useIsDraft } from '@/shared/cards/vesk_status/useIsDraft';
import { useVeskUploadingMediaStatus } from '@/shared/cards/vesk_status/useVeskUploadingMediaStatus';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import {
  getPreviewAddress,
  getVeskDashboardAddress,
  withoutToken,
} from '../preview_stack/pageAddresses';
import { useCloning } from '@/shared/share/useCloning';
import { EShareItemType, ESharePanelCallbackType } from '@/data/sharing/sharePanelRecords';
import { showSharePanel } from '@/data/sharing/sharePanelSlice';

const { PROCESSING, PARTIAL_SUCCESS } = EIntroMediaProcessingStatus;

export function useVeskPreview(vesk: VeskRecord, params: ScreenParams['PreviewVesk']) {
  const dispatch = useDispatch();
  const [isDashboard, setIsDashboard] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const mayManage = useUserCanEdit(vesk);
  const { is_creator } = useSelector(activeOrganizationSelector);
  const status = useVeskUploadingMediaStatus(vesk);
  const isDraft = useIsDraft(vesk.id);
  const url = usePageAddress(vesk, isDashboard);
  const cloning = useCloning(org => dispatch(copyVesk({ vesk, org })));

  const track = (event: string, props?: object) =>
    dispatch(trackEvent({ event, props: { vesk_id: vesk.id, ...props } }));

  const share = () => {
    track('share_btn', { from: 'vesk_preview' });
    dispatch(
      showSharePanel({
        callbackType: ESharePanelCallbackType.VESK_IN_LIST,
        itemType: EShareItemType.VESK,
        data: vesk,
        from: 'vesk_preview',
      }),
    );
  };
  const shareIfAsked = useEffectEvent(() => {
    if (params.shareOnMount) share();
  });
  // Also when a link asks for it while the preview is open.
  useEffect(() => shareIfAsked(), [params]);

  const mayClone = Boolean(is_creator) && !params.withoutClone;
  return {
    url,
    isDashboard,
    toggleMode: () => setIsDashboard(!isDashboard),
    canEdit: mayManage && !params.withoutEdit,
    canDelete: mayManage && !params.withoutDelete,
    // Whoever may do more finds it on the second page.
    clonesAtFirst: mayClone && !mayManage,
    clonesAtSecond: mayClone && mayManage,
    canShare: !vesk.no_sections && status !== PROCESSING && status !== PARTIAL_SUCCESS,
    cloning,
    share,
    edit() {
      track('edit', { is_draft: isDraft });
      const { StackName, EditMain } = Routes.EditVeskStack;
      navigate(StackName, { screen: EditMain, params: { veskId: vesk.id } });
    },
    deletion: {
      isVisible: isDeleting,
      ask: () => setIsDeleting(true),
      close: () => setIsDeleting(false),
      confirm() {
        track('delete');
        setIsDeleting(false);
        leaveForHome();
        dispatch(deleteVesk(vesk.id, vesk.subject));
      },
    },
  };
}

/** The page on show, and its event. Behind other screens the preview stops playing. */
function usePageAddress(vesk: VeskRecord, isDashboard: boolean) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { token } = useToken();
  const shareId = getVeskShareId(vesk);
  const preview = useMemo(
    () => (isFocused ? getPreviewAddress('vesks', shareId, token) : undefined),
    [isFocused, shareId, token],
  );
  const url = isDashboard ? getVeskDashboardAddress(vesk.id, token) : preview;

  const trackPage = useEffectEvent((address: string) => {
    const page = withoutToken(address);
    const vesk_id = vesk.id;
    dispatch(
      isDashboard
        ? trackEvent({ event: 'redirect_to_dashboard', props: { vesk_id, target_url: page } })
        : trackEvent({
            event: 'view',
            props: { vesk_id, external_target_url: page, trigger: 'card' },
          }),
    );
  });
  useEffect(() => {
    if (url) trackPage(url);
  }, [url]);
  return url;
}
