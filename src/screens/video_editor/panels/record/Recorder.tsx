import Circle from 'lucide-react-native/icons/circle';
import Mic from 'lucide-react-native/icons/mic';
import Square from 'lucide-react-native/icons/square';
import Video from 'lucide-react-native/icons/video';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { LiveFilm } from '../../canvas/LiveFilm';
import { useEditorStore } from '../../edits/editorStore';
import { editorTones } from '../../kit/editorTones';
import { PanelButton } from '../PanelButton';
import { panelStyles } from '../panelStyles';
import { createRecorder } from './createRecorder';
import type { TakeKind } from './take';

/** Records a voice or a face while the film plays. */
export function Recorder({ kind }: { kind: TakeKind }) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const [recorder] = useState(() => createRecorder(store, kind));
  const state = recorder.state.use();
  useEffect(() => recorder.close, [recorder]);

  const { phase } = state;
  const stream = 'stream' in state ? state.stream : null;
  const isFilm = kind === 'video';
  const Icon = isFilm ? Video : Mic;
  const problems: Record<string, string> = {
    refused: t(`videoEditor.record.${kind}Refused`),
    missing: t(`videoEditor.record.${kind}Missing`),
    insecure: t('picking.needsHttps'),
  };
  const isBusy = phase === 'counting' || phase === 'recording';
  return (
    <View testID={`recorder-${kind}`}>
      <View style={[styles.view, isFilm ? styles.film : styles.sound]}>
        {isFilm && stream && <LiveFilm isMirrored stream={stream} />}
        {!stream && <Icon size={28} color={editorTones.quietText} />}
        {!isFilm && stream && phase === 'recording' && <SoundLevel stream={stream} />}
        {phase === 'counting' && (
          <Text
            role="status"
            aria-live="assertive"
            style={[styles.count, isFilm && styles.countOverFilm]}
          >
            {state.left}
          </Text>
        )}
      </View>
      {problems[phase] && (
        <Text role="alert" style={styles.problem}>
          {problems[phase]}
        </Text>
      )}
      {isFilm && !stream ? (
        <PanelButton
          label={t('videoEditor.record.openCamera')}
          icon={Video}
          onPress={recorder.open}
          testID="open-camera"
        />
      ) : (
        <PanelButton
          label={t(`videoEditor.record.${isBusy ? 'stop' : isFilm ? 'start' : 'startVoice'}`)}
          icon={isBusy ? Square : isFilm ? Circle : Mic}
          isQuiet={!isFilm && !isBusy}
          onPress={isBusy ? recorder.stop : () => void recorder.start()}
          testID={`record-${kind}`}
          style={isBusy && styles.busy}
        />
      )}
      <Text style={panelStyles.hint}>{t('videoEditor.record.hint')}</Text>
    </View>
  );
}

export const RecordPanel = () => (
  <ScrollView contentContainerStyle={panelStyles.panel}>
    <Recorder kind="video" />
  </ScrollView>
);

/** How loud the microphone hears one: a bar that grows from the middle. */
function SoundLevel({ stream }: { stream: MediaStream }) {
  const bar = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const context = new AudioContext();
    const meter = context.createAnalyser();
    context.createMediaStreamSource(stream).connect(meter);
    const samples = new Float32Array(meter.fftSize);
    let frame = 0;
    const show = () => {
      meter.getFloatTimeDomainData(samples);
      const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
      bar.current!.style.transform = `scaleX(${Math.min(1, 0.02 + Math.sqrt(loudest))})`;
      frame = requestAnimationFrame(show);
    };
    show();
    return () => {
      cancelAnimationFrame(frame);
      void context.close();
    };
  }, [stream]);
  return (
    <div
      ref={bar}
      style={{
        width: '80%',
        height: 8,
        borderRadius: 4,
        background: editorTones.danger,
        transform: 'scaleX(0.02)',
      }}
    />
  );
}

const styles = StyleSheet.create({
  view: {
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 12,
    borderRadius: 12,
    backgroundColor: editorTones.field,
    overflow: 'hidden',
  },
  film: { height: 216 },
  sound: { height: 72 },
  count: { fontFamily: fontFamilies.GilroyMedium, fontSize: 48 },
  countOverFilm: { color: colors.white, textShadowColor: colors.black, textShadowRadius: 12 },
  problem: { marginBottom: 12, color: editorTones.danger, fontSize: 13, lineHeight: 18 },
  busy: { backgroundColor: editorTones.danger },
});
