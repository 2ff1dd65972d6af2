import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { listBlackParts } from '@/data/video_editor/look/listBlackParts';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import {
  processingTimelineItemsSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { useEditorStore } from '../edits/editorStore';
import { pause, seek } from '../edits/playback';
import { useHint } from '@/ui/hints/hints';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { formatSeconds } from './formatSeconds';
import { createSelector } from '@reduxjs/toolkit';
import { isMedia } from '@/data/video_editor/model/isMedia';
import { listItems } from '@/data/video_editor/placement/layers';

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

interface QuestionProps {
  parts: ReturnType<typeof listBlackParts>;
  isAsking: boolean;
  onClose: () => void;
  onContinue: () => void;
}

/** More would fill the dialog. */
const MOST = 4;

/** A film that is black in between may be meant so, or a clip was deleted there. */
function BlackPartsQuestion({ parts, isAsking, onClose, onContinue }: QuestionProps) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const places = parts
    .slice(0, MOST)
    .map(({ start, end }) => `${formatSeconds(start)}–${formatSeconds(end)}`)
    .join(', ');
  return (
    <BlueAndRedButtonsModal
      isHarmless
      isVisible={isAsking}
      title={t('videoEditor.blackParts.title')}
      description={t('videoEditor.blackParts.text', {
        places: parts.length > MOST ? `${places} …` : places,
      })}
      leftButtonLabel={t('common.continue')}
      onLeftButtonClick={onContinue}
      rightButtonLabel={t('videoEditor.blackParts.goBack')}
      onRightButtonClick={() => {
        onClose();
        seek(store, parts[0].start);
      }}
      onClose={onClose}
    />
  );
}

/** Why the film can't go on to the vesk yet; null when it can. */
const continueBlockSelector = createSelector(
  [videoConfigSeletor, processingTimelineItemsSelector],
  (config, steps) => {
    if (!config) return 'loading';
    const items = listItems(config);
    if (items.length === 0) return 'empty';
    // The rendered film would lack them, and nobody would say so.
    const waiting = items.filter(item => isMedia(item) && !item.cloudAssetId);
    if (waiting.length === 0) return null;
    const hasFailed = steps.some(
      ({ timelineItemId, isProcessing, isDone }) =>
        waiting.some(({ id }) => id === timelineItemId) && !isProcessing && !isDone,
    );
    return hasFailed ? 'failedUpload' : 'uploading';
  },
);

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
