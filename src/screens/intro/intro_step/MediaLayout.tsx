import { useTranslation } from 'react-i18next';
import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector, useDispatch } from 'react-redux';
import isEqual from 'fast-deep-equal';
import { MediaViewer } from '@/shared/media/players/MediaViewer';
import { EFileType } from '@/data/content/records/veskRecords';
import {
  selectedVeskVideoIsLoadingSelector,
  selectedVeskVideoSelector,
  selectedVeskSelector,
  selectedVeskIdSelector,
} from '@/data/content/vesks/veskSelectors';
import { useUploadShare } from '@/data/intro_pipeline/uploads/uploadShares';
import { MAX_MEDIA_SIZE } from '@/data/uploads/media_files/mediaLimits';
import { isWeb } from '@/platform/os';
import { LostVideo } from '@/shared/creation/LostVideo';
import { VideoStage } from '@/shared/creation/VideoStage';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { tones, colors, fontSizes } from '@/ui/theme/theme';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { getVeskUploadingMediaStatus } from '@/data/content/vesks/uploadingMediaStatus';
import { EStatusOverlay } from '@/shared/cards/status_overlays/getStatusOverlay';
import { MediaStatusOverlays } from '@/shared/cards/status_overlays/MediaStatusOverlays';
import { VideoInWork } from '@/shared/cards/VideoInWork';
import { Picture } from '@/ui/picture/Picture';
import type { RootState } from '@/root/store/rootReducer';
import { introRunSelector } from '@/data/content/intro/introRun';
import { findRun } from '@/data/intro_pipeline/pipeline/introRuns';
import { remakeFilm } from '@/data/intro_pipeline/pipeline/introVideoActions';
import { readVideo } from '@/data/video_editor/lifecycle/readVideo';
import { getVideoContent } from '@/data/video_editor/lifecycle/videoContent';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { getExportedVideoService } from '@/data/video_editor/videoServices';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';
import { LinkButton } from '@/ui/buttons/LinkButton';
import type { IntroEditor } from '../intro_editor/useIntroEditor';
import { introStepStyles } from './introStepStyles';
import type { IntroStep } from './introStep';
import type { IntroPlayer } from './useIntroPlayer';

const editIntroButtonDataSet = { cy: 'edit-button-intro' };

const continueBtnCy = 'tel-your-story-continue-btn';

interface Props {
  step: IntroStep;
  player: IntroPlayer;
  editor: IntroEditor;
  onContinue: () => void;
}

/** The step with an intro: look at it, change it, go on. */
export function MediaLayout({ step, player, editor, onContinue }: Props) {
  const { props, pick, openReplaceDialog } = step;
  const { t } = useTranslation();
  const timelineVideo = useSelector(selectedVeskVideoSelector);
  const isTimelineVideoLoading = useSelector(selectedVeskVideoIsLoadingSelector);
  const { mediaURI, youtubeMedia } = player.viewerProps;
  const hasPicture = Boolean(mediaURI || youtubeMedia);
  const isNewer = pick.isProcessing && !props.isIntroUpdated && (props.isEditMode || !mediaURI);
  const isInWork = !hasPicture || (isNewer && !props.isQuiz);
  // Nothing of a quiz plays under another screen.
  const isAway = !useIsFocused() && props.isQuiz;
  const hasFailed = useSelector(hasIntroFailed) && !hasPicture;
  const { isMediaSizeExceeded } = pick.controls;
  const isBusy =
    props.isSaving || (props.isIntroUpdated && (pick.isLoading || isMediaSizeExceeded === null));
  const isPicture = pick.kind === EFileType.IMAGE;
  const isStill = isPicture || pick.kind === EFileType.GOOGLE_SLIDES;
  const videoLabel = hasFailed || (isWeb && !timelineVideo) ? 'replaceVideo' : 'editVideo';
  const stillLabel = isWeb || isPicture ? 'confirmDeleteModal.replace' : 'common.Edit';
  const width = Math.max(isWeb ? player.box.width : player.maxWidth, LEAST_WIDTH);

  return (
    <ScrollView bounces={false} contentContainerStyle={[introStepStyles.content, styles.content]}>
      <Text accessibilityRole="header" style={introStepStyles.title}>
        {t('tellYourStory.titleOnMedia')}
      </Text>
      <View style={[styles.media, player.box, !hasPicture && styles.stated]}>
        {isInWork ? (
          <IntroInWork onReplace={hasPicture ? undefined : openReplaceDialog} />
        ) : (
          !isAway && <MediaViewer {...player.viewerProps} />
        )}
      </View>
      {isMediaSizeExceeded && (
        <Text accessibilityRole="alert" style={styles.error}>
          {t('tellYourStory.mediaSizeExceededMessage', { maxFileSize: MAX_MEDIA_SIZE / 1024 ** 2 })}
        </Text>
      )}
      {!props.isIntroUpdated && (
        <>
          <UploadStage />
          {props.onWebVideoEditorContinue && <FilmBehind />}
          <LostVideo onChoose={isWeb ? openReplaceDialog : () => void editor.openDrafts()} />
        </>
      )}
      <View style={[styles.buttons, { width }]}>
        <View style={styles.half}>
          <GenericButton
            content={t(isStill ? stillLabel : `tellYourStory.${videoLabel}`)}
            look="outlined"
            isLoading={editor.isDownloading || editor.isEditorOpen || isTimelineVideoLoading}
            disabled={props.isQuiz && (props.isSaving || pick.isLoading)}
            onPress={hasFailed ? openReplaceDialog : editor.edit}
            dataSet={editIntroButtonDataSet}
            style={styles.button}
          />
        </View>
        <View style={styles.half}>
          <GenericButton
            content={t(props.isEditMode ? 'common.Save' : 'common.Continue')}
            // There is nothing to save of a video that has failed.
            disabled={isMediaSizeExceeded === true || (hasFailed && props.isEditMode)}
            isLoading={isBusy}
            onPress={onContinue}
            dataSet={{ cy: isBusy ? '' : continueBtnCy }}
            style={styles.button}
          />
        </View>
      </View>
    </ScrollView>
  );
}

/** Of a film that was chosen a step ago, and is still on its way. */
const UploadStage = () => (useUploadShare() ? <VideoStage /> : null);

/** Of both buttons, for long labels. */
const LEAST_WIDTH = 320;

const hasIntroFailed = (state: RootState) =>
  getVeskUploadingMediaStatus(selectedVeskSelector(state)) === EIntroMediaProcessingStatus.ERROR;

/** In place of a video that can't be played yet, or ever: the cover, and on it what the card says too. */
function IntroInWork({ onReplace }: { onReplace?: () => void }) {
  const hasFailed = useSelector(hasIntroFailed);
  const coverUrl = useSelector(selectedVeskSelector)?.linked_cover_url;
  return (
    <View style={styles.stage}>
      {!!coverUrl && <Picture uri={coverUrl} />}
      {hasFailed ? (
        <>
          <View style={styles.shade} />
          <MediaStatusOverlays overlay={EStatusOverlay.ERROR} onOpenIntro={onReplace} />
        </>
      ) : (
        <VideoInWork />
      )}
    </View>
  );
}

const contentOf = ({ config }: { config: TimelineVideoConfig }) => ({
  ...getVideoContent({ config, usedIn: [], isDraft: true }).config,
  film: undefined,
});

/** Whether the timeline video has been changed since the vesk's film was ordered. */
async function isFilmBehind(veskId: number | null, videoId: string) {
  const video = await readVideo(videoId);
  const film = video?.config.film;
  const isOrdered = film?.veskId === veskId;
  const made =
    findRun(({ state }) => state.veskId === veskId)?.video.timelineVideo ??
    (isOrdered ? (await getExportedVideoService(film.exportId)).data.exportedVideo : undefined);
  return Boolean(video && made?.config) && !isEqual(contentOf(made!), contentOf(video!));
}

/** Learners see the film as it was when it was made: says so, and makes it again. */
function FilmBehind() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isInFront = useScreenFocus();
  const veskId = useSelector(selectedVeskIdSelector);
  const videoId = useSelector(selectedVeskVideoSelector)?.id;
  const introRun = useSelector(introRunSelector);
  const key = videoId && isInFront ? `${videoId} ${introRun}` : undefined;
  const found = useLoaded(key, () => isFilmBehind(veskId, videoId!));
  if (!videoId || !found?.value || found.key !== key) return null;
  return (
    <View style={styles.notice}>
      <Text role="status" style={styles.text}>
        {t('tellYourStory.changesMissing')}
      </Text>
      <LinkButton
        isSingle
        fontSize={fontSizes.s15}
        label={t('tellYourStory.takeChanges')}
        onPress={() => dispatch(remakeFilm(videoId))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: calcHeight(20), paddingTop: 0 },
  media: { borderRadius: 20, overflow: 'hidden' },
  // Room for a sentence and its button, however low the window is.
  stated: { minWidth: 200, minHeight: 250 },
  error: { color: tones.danger, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, maxWidth: '100%' },
  half: { flex: 1 },
  button: { width: '100%' },
  stage: { flex: 1, backgroundColor: colors.darkPrimary },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: colors.black, opacity: 0.5 },
  notice: { alignItems: 'center' },
  text: { fontSize: fontSizes.s15, textAlign: 'center' },
});
