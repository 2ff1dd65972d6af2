import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { clipDrafts } from '@/platform/clip_drafts/clipDrafts';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { setMusicEditorModule } from '@/platform/video_editor/musicEditorModule';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { LoadingBar } from '@/ui/loaders/LoadingBar';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { MusicPicker } from '@/screens/media_editors/music_picker/MusicPicker';
import { ClipSource } from './ClipSource';
import { ClipTrim } from './ClipTrim';
import { DraftList, type ListedDraft } from './DraftList';
import { analyticsOf } from './clip';
import type { ClipSession } from './clipSession';
import { type ClipExport, exportClip } from './exportClip';
import type { ClipControls } from './useClip';

interface Props {
  session: ClipSession;
  /** Belongs to the owner, since the editor may be pushed aside by a notice. */
  controls: ClipControls;
  /** Whether the video is to be kept. */
  isAsking: boolean;
  /** Belongs to the owner, whose way back closes the choice first. */
  isChoosingMusic: boolean;
  onChooseMusic: (isChoosing: boolean) => void;
  onLeave: () => void;
  onStay: () => void;
  /** Gives the way to stop while the camera records. */
  onRecording: (stop?: () => void) => void;
}

/** Records or chooses a clip, cuts it, and hands it back. */
export function ClipEditor({
  session,
  controls,
  isAsking,
  isChoosingMusic,
  onChooseMusic,
  onLeave,
  onStay,
  onRecording,
}: Props) {
  const { t } = useTranslation();
  const { clip } = controls;
  const [drafts, setDrafts] = useState<ListedDraft[] | null>(null);
  const [isListOpen, setIsListOpen] = useState(session.entryPoint === 'drafts');
  const [leaving, setLeaving] = useState<'asked' | 'saving' | 'failed'>('asked');
  const [exporting, setExporting] = useState<ClipExport | null>(null);
  const [part, setPart] = useState(0);

  const begin = useEffectEvent(async (listed: ListedDraft[]) => {
    setDrafts(listed);
    if (clip) return;
    if (session.uri) controls.take(session.uri, 'gallery');
    if (session.draftId) await controls.reopen(session.draftId);
  });
  useEffect(() => {
    clipDrafts
      .list()
      // Without its drafts the editor still makes new videos.
      .catch(() => [])
      .then(listed => begin(listed))
      .catch(tellFailure);
  }, []);

  const takeMusic = useEffectEvent((uri: string, name: string) => {
    controls.setMusic({ uri, name });
    onChooseMusic(false);
  });
  const closeMusic = useEffectEvent(() => onChooseMusic(false));
  useEffect(() => {
    setMusicEditorModule({ setMusicTrackForVideo: takeMusic, closeMusicLib: closeMusic });
    return () => setMusicEditorModule(undefined);
  }, []);

  const finish = async () => {
    if (!clip) return;
    // The video goes on whether or not its draft can be kept.
    if (clip.isChanged) controls.save(clip).catch(() => undefined);
    const made = exportClip(clip, analyticsOf(clip), setPart);
    setPart(0);
    if (session.isSynchronous) setExporting(made);
    try {
      await session.end(made);
    } catch {
      if (!made.isCancelled()) toast(t('clipEditor.exportFailed'));
    }
    setExporting(null);
  };
  const saveDraft = async () => {
    if (!clip) return;
    setLeaving('saving');
    try {
      await controls.save(clip);
      await session.end(null);
    } catch {
      setLeaving('failed');
    }
  };
  const discard = async () => {
    await controls.discard().catch(() => undefined);
    await session.end(null);
  };
  const remove = async (id: string) => {
    await clipDrafts.remove(id).catch(() => undefined);
    setDrafts(await clipDrafts.list());
  };

  if (clip) {
    return (
      <View style={styles.screen}>
        <ClipTrim
          key={clip.id}
          clip={clip}
          isHeld={isChoosingMusic}
          onDone={finish}
          onLeave={onLeave}
          onLoad={controls.loaded}
          onMusic={() => onChooseMusic(true)}
          onNoMusic={() => controls.setMusic(null)}
          onTrim={controls.trim}
        />
        {isAsking && (
          <LeaveQuestion
            hasFailed={leaving === 'failed'}
            isSaving={leaving === 'saving'}
            onDiscard={discard}
            onSave={saveDraft}
            onStay={onStay}
          />
        )}
        {isChoosingMusic && (
          <View style={StyleSheet.absoluteFill}>
            <MusicPicker />
          </View>
        )}
        {exporting && <ExportProgress onCancel={exporting.cancel} part={part} />}
      </View>
    );
  }
  // Which of the two comes first depends on the drafts.
  if (!drafts) return <View style={styles.screen} />;
  if (isListOpen && drafts.length > 0) {
    return (
      <DraftList
        drafts={drafts}
        onLeave={onLeave}
        onNew={() => setIsListOpen(false)}
        onOpen={id => void controls.reopen(id).catch(() => void remove(id))}
        onRemove={id => void remove(id)}
      />
    );
  }
  return (
    <ClipSource
      hasDrafts={drafts.length > 0}
      onClip={controls.take}
      onDrafts={() => setIsListOpen(true)}
      onLeave={onLeave}
      onRecording={onRecording}
      opens={
        session.entryPoint === 'gallery' || session.entryPoint === 'camera'
          ? session.entryPoint
          : null
      }
    />
  );
}

/** The video is written; that takes as long as it lasts. */
function ExportProgress({ part, onCancel }: { part: number; onCancel: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.shade}>
      <Text accessibilityLiveRegion="polite" style={styles.text}>
        {t('clipEditor.exporting')}
      </Text>
      <LoadingBar current={part} total={1} width={220} />
      <GenericButton
        backgroundColor="transparent"
        content={t('common.cancel')}
        onPress={onCancel}
      />
    </View>
  );
}

interface QuestionProps {
  /** The draft could not be written. */
  hasFailed: boolean;
  isSaving: boolean;
  onSave: () => void;
  onDiscard: () => void;
  onStay: () => void;
}

/** What becomes of a video that is left unfinished. */
function LeaveQuestion({ hasFailed, isSaving, onSave, onDiscard, onStay }: QuestionProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.question}>
      <View accessibilityRole="alert" style={styles.card}>
        <Text style={styles.title}>{t('clipEditor.leaveTitle')}</Text>
        <Text style={[styles.explanation, hasFailed && styles.failed]}>
          {t(hasFailed ? 'clipEditor.saveFailed' : 'clipEditor.leaveText')}
        </Text>
        <GenericButton
          content={t('clipEditor.saveDraft')}
          dataSet={{ cy: 'clip-editor-save-draft' }}
          isLoading={isSaving}
          onPress={onSave}
          width={260}
        />
        <GenericButton
          look="outlined"
          content={t('clipEditor.stay')}
          onPress={onStay}
          width={260}
        />
        <GenericButton
          backgroundColor="transparent"
          color={tones.danger}
          content={t('clipEditor.discard')}
          onPress={onDiscard}
          width={260}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: colors.black,
  },
  text: { color: colors.white, fontSize: fontSizes.s16 },
  question: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: colors.transparentBlack2,
  },
  card: {
    width: 340,
    maxWidth: '100%',
    alignItems: 'center',
    gap: 12,
    padding: 24,
    borderRadius: radii.card,
    backgroundColor: colors.white,
  },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18, textAlign: 'center' },
  explanation: {
    marginBottom: 8,
    color: tones.secondaryText,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
  failed: { color: tones.danger },
});
