import type { ScreenParams, ScreenRoute } from '@/core/routes/routeParams';
import { useDeletionText } from '@/shared/creation/useDeletionText';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { fetchFullVesks } from '@/data/content/vesks/veskActions';
import { veskItemSelector, vesksLoadingStateMapSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { CreatorsName } from '../control_panel/CreatorsName';
import {
  CopyButton,
  EditButton,
  PreviewDeleteButton,
  ShareButton,
} from '../control_panel/panelButtons';
import { PreviewControlPanel } from '../control_panel/PreviewControlPanel';
import { StatisticsButton } from '../control_panel/StatisticsButton';
import { SwipePage } from '../control_panel/SwipePage';
import { CloneDialog } from '@/shared/share/CloneDialog';
import { PreviewLayout } from '../preview_stack/PreviewLayout';
import { PreviewLoader } from '../preview_stack/PreviewLoader';
import { useVeskPreview } from './useVeskPreview';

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
  const { t } = useTranslation();
  const { cloning, deletion, ...preview } = useVeskPreview(vesk, params);
  const deletionText = useDeletionText(vesk.id);
  const hasSecondPage = preview.canDelete || preview.clonesAtSecond;
  return (
    <PreviewLayout url={preview.url} title={vesk.subject}>
      <PreviewControlPanel maxPages={hasSecondPage ? 2 : 1}>
        <SwipePage>
          <StatisticsButton
            onPress={preview.toggleMode}
            isDashboard={preview.isDashboard}
            watched={vesk.watched}
            participants={vesk.answers}
            comments={vesk.comments}
          />
          {preview.canEdit && <EditButton onPress={preview.edit} />}
          {preview.clonesAtFirst && <CopyButton onPress={cloning.ask} />}
          {preview.canShare && (
            <ShareButton disabled={!vesk.sharing_mode} onPress={preview.share} />
          )}
        </SwipePage>
        {hasSecondPage && (
          <SwipePage>
            {preview.clonesAtSecond && <CopyButton onPress={cloning.ask} />}
            {preview.canDelete && <PreviewDeleteButton onPress={deletion.ask} />}
          </SwipePage>
        )}
      </PreviewControlPanel>
      <CreatorsName isVeskPreview name={vesk.owner_name} />
      <CloneDialog title={t('copyVeskModal.title')} veskName={vesk.subject} {...cloning.dialog} />
      <BlueAndRedButtonsModal
        isVisible={deletion.isVisible}
        title={t('deleteVeskModal.title')}
        description={deletionText}
        onClose={deletion.close}
        leftButtonLabel={t('deleteVeskModal.cancel')}
        rightButtonLabel={t('deleteVeskModal.delete')}
        onRightButtonClick={deletion.confirm}
      />
    </PreviewLayout>
  );
}
