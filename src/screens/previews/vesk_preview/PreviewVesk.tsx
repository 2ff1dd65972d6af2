import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { useToken } from '@/core/http/vesksApi';
import { navigate } from '@/core/navigation/navigate';
import type { ScreenParams, ScreenRoute } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { copyVesk, deleteVesk, fetchFullVesks } from '@/data/content/vesks/veskActions';
import { veskItemSelector, vesksLoadingStateMapSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useIsDraft } from '@/shared/cards/vesk_status/useIsDraft';
import { useVeskUploadingMediaStatus } from '@/shared/cards/vesk_status/useVeskUploadingMediaStatus';
import { useDeletionText } from '@/shared/creation/useDeletionText';
import { CreatorsName } from '../control_panel/CreatorsName';
import { ItemPreview } from '../preview_stack/ItemPreview';
import { getVeskDashboardAddress, withoutToken } from '../preview_stack/pageAddresses';
import { PreviewLoader } from '../preview_stack/PreviewLoader';
import { useVeskPage } from './useVeskPage';

const { PROCESSING, PARTIAL_SUCCESS } = EIntroMediaProcessingStatus;

/** A vesk as learners see it, and what its owner can do with it. */
export function PreviewVesk({ route: { params } }: { route: ScreenRoute<'PreviewVesk'> }) {
  const { veskId } = params;
  const dispatch = useDispatch();
  const vesk = useSelector(veskItemSelector(veskId));
  const { error } = useSelector(vesksLoadingStateMapSelector(veskId));
  const load = () => void dispatch(fetchFullVesks([veskId]));
  const loadFirst = useEffectEvent(() => {
    if (!vesk) load();
  });
  useEffect(() => loadFirst(), [veskId]);

  if (!vesk) return <PreviewLoader failure={error} onRetry={load} />;
  // Another vesk starts anew: its preview, its dialogs, its share panel.
  return <Preview key={veskId} vesk={vesk} params={params} />;
}

function Preview({ vesk, params }: { vesk: VeskRecord; params: ScreenParams['PreviewVesk'] }) {
  const dispatch = useDispatch();
  const [isDashboard, setIsDashboard] = useState(false);
  const status = useVeskUploadingMediaStatus(vesk);
  const isDraft = useIsDraft(vesk.id);
  const edit = () => {
    dispatch(trackEvent({ event: 'edit', props: { vesk_id: vesk.id, is_draft: isDraft } }));
    const { StackName, EditMain } = Routes.EditVeskStack;
    navigate(StackName, { screen: EditMain, params: { veskId: vesk.id } });
  };
  return (
    <ItemPreview
      item={vesk}
      params={params}
      url={usePageAddress(vesk, isDashboard)}
      isDashboard={isDashboard}
      onToggleMode={() => setIsDashboard(!isDashboard)}
      participants={vesk.answers}
      isShareable={!vesk.no_sections && status !== PROCESSING && status !== PARTIAL_SUCCESS}
      onEdit={edit}
      onClone={org => dispatch(copyVesk({ vesk, org }))}
      onDelete={() => dispatch(deleteVesk(vesk.id, vesk.subject))}
      deletionText={useDeletionText(vesk.id)}
    >
      <CreatorsName isVeskPreview name={vesk.owner_name} />
    </ItemPreview>
  );
}

/** The page on show, and its event. */
function usePageAddress(vesk: VeskRecord, isDashboard: boolean) {
  const dispatch = useDispatch();
  const { token } = useToken();
  const preview = useVeskPage(vesk);
  const url = isDashboard ? getVeskDashboardAddress(vesk.id, token) : preview;
  const trackPage = useEffectEvent((address: string) => {
    const event = isDashboard ? 'redirect_to_dashboard' : 'view';
    const page = withoutToken(address);
    const props = isDashboard
      ? { vesk_id: vesk.id, target_url: page }
      : { vesk_id: vesk.id, external_target_url: page, trigger: 'card' };
    dispatch(trackEvent({ event, props }));
  });
  useEffect(() => {
    if (url) trackPage(url);
  }, [url]);
  return url;
}
