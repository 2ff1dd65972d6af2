import Music from 'lucide-react-native/icons/music';
import { useTranslation } from 'react-i18next';
import { ScrollView } from 'react-native';
import { Text } from '@/ui/text/Text';
import { useEditorStore } from '../../edits/editorStore';
import { addFiles } from '../../uploads/addFiles';
import { UsedMedia } from '../media/UsedMedia';
import { FileButton } from '../PanelButton';
import { panelStyles } from '../panelStyles';
import { Recorder } from '../record/Recorder';

export function SoundPanel() {
  const { t } = useTranslation();
  const store = useEditorStore();
  return (
    <ScrollView contentContainerStyle={panelStyles.panel}>
      <FileButton
        multiple
        label={t('videoEditor.sounds.add')}
        icon={Music}
        accept="audio/*"
        onFiles={files => void addFiles(store, files)}
        inputTestID="sound-files"
      />
      <Text accessibilityRole="header" aria-level={2} style={panelStyles.title}>
        {t('videoEditor.sounds.voice')}
      </Text>
      <Recorder kind="audio" />
      <UsedMedia kind="audio" />
    </ScrollView>
  );
}
