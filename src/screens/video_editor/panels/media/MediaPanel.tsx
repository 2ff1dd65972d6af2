import Plus from 'lucide-react-native/icons/plus';
import { useTranslation } from 'react-i18next';
import { ScrollView } from 'react-native';
import { Text } from '@/ui/text/Text';
import { useEditorStore } from '../../edits/editorStore';
import { addFiles } from '../../uploads/addFiles';
import { FileButton } from '../PanelButton';
import { panelStyles } from '../panelStyles';
import { UsedMedia } from './UsedMedia';

export function MediaPanel() {
  const { t } = useTranslation();
  const store = useEditorStore();
  return (
    <ScrollView contentContainerStyle={panelStyles.panel}>
      <FileButton
        multiple
        label={t('videoEditor.files.add')}
        icon={Plus}
        accept="video/*,image/*,audio/*"
        onFiles={files => void addFiles(store, files)}
        testID="add-files"
        inputTestID="editor-files"
      />
      <Text style={panelStyles.hint}>{t('videoEditor.files.hint')}</Text>
      <UsedMedia />
    </ScrollView>
  );
}
