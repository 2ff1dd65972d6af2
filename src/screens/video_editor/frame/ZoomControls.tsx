import Fit from 'lucide-react-native/icons/move-horizontal';
import ZoomIn from 'lucide-react-native/icons/zoom-in';
import ZoomOut from 'lucide-react-native/icons/zoom-out';
import { useTranslation } from 'react-i18next';
import { useEditorStore } from '../edits/editorStore';
import { keyNames } from '../keys/keyNames';
import { ToolButton } from '../kit/ToolButton';
import { fitTimeline, zoom } from '../timeline/timelineScale';

export function ZoomControls() {
  const { t } = useTranslation();
  const store = useEditorStore();
  return (
    <>
      <ToolButton label={t('videoEditor.zoomOut')} icon={ZoomOut} onPress={() => zoom(store, -1)} />
      <ToolButton label={t('videoEditor.zoomIn')} icon={ZoomIn} onPress={() => zoom(store, 1)} />
      <ToolButton
        label={t('videoEditor.fit')}
        keys={keyNames.fit}
        icon={Fit}
        onPress={() => fitTimeline(store)}
      />
    </>
  );
}
