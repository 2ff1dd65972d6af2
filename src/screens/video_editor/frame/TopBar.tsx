import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import Keyboard from 'lucide-react-native/icons/keyboard';
import Redo from 'lucide-react-native/icons/redo-2';
import Undo from 'lucide-react-native/icons/undo-2';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { TOP_BAR_HEIGHT } from '@/data/video_editor/model/editorConstants';
import { useGoBack } from '@/ui/headers/useGoBack';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { useEditorStore } from '../edits/editorStore';
import { canStepSelector, stepBack, stepForward } from '../edits/history';
import { editorTones } from '../kit/editorTones';
import { ToolButton } from '../kit/ToolButton';
import { keyNames } from '../keys/keyNames';
import { ContinueFromEditor } from './ContinueFromEditor';
import Check from 'lucide-react-native/icons/check';
import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import CloudUpload from 'lucide-react-native/icons/cloud-upload';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { Touchable } from '@/ui/buttons/Touchable';
import { useSaveState } from './useSaveState';

interface Props {
  onContinue: () => void;
  onShowKeys: () => void;
}

const canUndoSelector = canStepSelector('undoStack');
const canRedoSelector = canStepSelector('redoStack');

export function TopBar({ onContinue, onShowKeys }: Props) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const goBack = useGoBack();
  const name = useSelector(selectedVeskSelector)?.subject;
  const canUndo = useSelector(canUndoSelector);
  const canRedo = useSelector(canRedoSelector);

  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        <Mirrored>
          <ToolButton label={t('buttons.back')} icon={ArrowLeft} onPress={goBack} />
        </Mirrored>
        <Text accessibilityRole="header" numberOfLines={1} style={styles.name}>
          {name || t('videoEditor.untitled')}
        </Text>
        <SaveNote />
      </View>
      <View style={styles.middle}>
        <Mirrored>
          <ToolButton
            label={t('videoEditor.undo')}
            keys={keyNames.undo}
            icon={Undo}
            disabled={!canUndo}
            onPress={() => stepBack(store)}
          />
        </Mirrored>
        <Mirrored>
          <ToolButton
            label={t('videoEditor.redo')}
            keys={keyNames.redo}
            icon={Redo}
            disabled={!canRedo}
            onPress={() => stepForward(store)}
          />
        </Mirrored>
      </View>
      <View style={[styles.side, styles.end]}>
        <ToolButton
          label={t('videoEditor.keys.title')}
          keys="?"
          icon={Keyboard}
          onPress={onShowKeys}
        />
        <ContinueFromEditor onContinue={onContinue} />
      </View>
    </View>
  );
}

const icons = {
  saved: Check,
  changed: CloudUpload,
  saving: CloudUpload,
  failed: CloudAlert,
};

/** Saving needs nobody, but it says how it stands. */
function SaveNote() {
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
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: TOP_BAR_HEIGHT,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: editorTones.line,
    backgroundColor: editorTones.panel,
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  end: { justifyContent: 'flex-end' },
  middle: { flexDirection: 'row', gap: 4 },
  name: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: 15 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontFamily: fontFamilies.GilroyMedium, fontSize: 13 },
  link: { color: editorTones.accent },
});
