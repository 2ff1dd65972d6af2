import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { listBlackParts } from '@/data/video_editor/look/listBlackParts';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { useEditorStore } from '../edits/editorStore';
import { pause } from '../edits/playback';
import { useHint } from '@/ui/hints/hints';
import { BlackPartsQuestion } from './BlackPartsQuestion';
import { continueBlockSelector } from './continueBlock';

/** Leads on to the vesk once the server has all of the film, and says what is in the way. */
export function ContinueFromEditor({ onContinue }: { onContinue: () => void }) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const block = useSelector(continueBlockSelector);
  const [isLeaving, setIsLeaving] = useState(false);
  const reasons = {
    loading: t('videoEditor.continue.loading'),
    empty: t('videoEditor.continue.empty'),
    uploading: t('videoEditor.continue.uploading'),
    failedUpload: t('videoEditor.continue.failedUpload'),
  };
  const reason = block && reasons[block];
  const hint = useHint(reason ?? '');
  const label = t('videoEditor.continue.label');

  const [blackParts, setBlackParts] = useState<ReturnType<typeof listBlackParts>>([]);
  const [isAsking, setIsAsking] = useState(false);
  const press = () => {
    if (reason) {
      toast(reason);
      return;
    }
    const found = listBlackParts(videoConfigSeletor(store.getState())!);
    setBlackParts(found);
    if (found.length > 0) setIsAsking(true);
    else goOn();
  };
  const goOn = () => {
    setIsAsking(false);
    pause(store);
    setIsLeaving(true);
    store.dispatch(
      saveVideo({
        delay: 0,
        isManual: true,
        onDone: () => {
          setIsLeaving(false);
          onContinue();
        },
        onError: () => {
          setIsLeaving(false);
          toast(t('videoEditor.continue.notSaved'));
        },
      }),
    );
  };

  const isOff = reason !== null || isLeaving;
  return (
    <>
      <Touchable
        {...(reason && hint)}
        accessibilityLabel={[label, reason].filter(Boolean).join(': ')}
        aria-busy={isLeaving}
        disabled={isLeaving}
        onPress={press}
        testID="editor-continue"
        style={[styles.button, isOff && styles.off]}
      >
        <Text style={[styles.label, isOff && styles.offLabel]}>{label}</Text>
        {isLeaving && (
          <View style={styles.busy}>
            <ActivityIndicator color={tones.disabledLabel} size="small" />
          </View>
        )}
      </Touchable>
      <BlackPartsQuestion
        parts={blackParts}
        isAsking={isAsking}
        onClose={() => setIsAsking(false)}
        onContinue={goOn}
      />
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 22,
    borderRadius: radii.pill,
    backgroundColor: colors.primaryBlue,
  },
  off: { backgroundColor: tones.disabledGround },
  offLabel: { color: tones.disabledLabel },
  label: { color: colors.white, fontFamily: fontFamilies.GilroyMedium, fontSize: 14 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: tones.disabledGround,
  },
});
