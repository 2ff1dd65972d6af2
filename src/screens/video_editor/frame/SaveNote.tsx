import Check from 'lucide-react-native/icons/check';
import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import CloudUpload from 'lucide-react-native/icons/cloud-upload';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';
import { useSaveState } from './useSaveState';

const icons = {
  saved: Check,
  changed: CloudUpload,
  saving: CloudUpload,
  failed: CloudAlert,
};

/** Saving needs nobody, but it says how it stands. */
export function SaveNote() {
  const state = useSaveState();
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const hasFailed = state === 'failed';

  const Icon = icons[state];
  const color = hasFailed ? editorTones.danger : editorTones.quietText;
  const texts = {
    saved: t('videoEditor.saved'),
    changed: t('videoEditor.saving'),
    saving: t('videoEditor.saving'),
    failed: t('videoEditor.notSaved'),
  };
  return (
    <View role="status" style={styles.note} testID={`save-${state}`}>
      <Icon size={16} color={color} strokeWidth={1.8} />
      <Text style={[styles.text, { color }]}>{texts[state]}</Text>
      {hasFailed && (
        <Touchable onPress={() => dispatch(saveVideo({ delay: 0, isManual: true }))}>
          <Text style={[styles.text, styles.link]}>{t('videoEditor.tryAgain')}</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontFamily: fontFamilies.GilroyMedium, fontSize: 13 },
  link: { color: editorTones.accent },
});
