import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { EFileType } from '@/data/content/records/veskRecords';
import { getVeskUploadingMediaStatus } from '@/data/content/vesks/uploadingMediaStatus';
import {
  selectedVeskSelector,
  selectedVeskVideoIsLoadingSelector,
  selectedVeskVideoSelector,
} from '@/data/content/vesks/veskSelectors';
import { MAX_MEDIA_SIZE } from '@/data/uploads/media_files/mediaLimits';
import { isWeb } from '@/platform/os';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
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
export function MediaLayout({ step: { props, pick }, player, editor, onContinue }: Props) {
  const { t } = useTranslation();
  const timelineVideo = useSelector(selectedVeskVideoSelector);
  const isTimelineVideoLoading = useSelector(selectedVeskVideoIsLoadingSelector);
  const { mediaURI, youtubeMedia } = player.viewerProps;
  const { isMediaSizeExceeded } = pick.controls;
  const isBusy = props.isIntroUpdated && (pick.isLoading || isMediaSizeExceeded === null);
  const isStill = pick.kind === EFileType.IMAGE || pick.kind === EFileType.GOOGLE_SLIDES;
  const videoLabel = isWeb && !timelineVideo ? 'replaceVideo' : 'editVideo';
  const width = Math.max(isWeb ? player.box.width : player.maxWidth, LEAST_WIDTH);

  return (
    <ScrollView bounces={false} contentContainerStyle={[introStepStyles.content, styles.content]}>
      <Text accessibilityRole="header" style={introStepStyles.title}>
        {t('tellYourStory.titleOnMedia')}
      </Text>
      <View style={[styles.media, player.box]}>
        {mediaURI || youtubeMedia ? props.renderMediaViewer(player.viewerProps) : <NothingToShow />}
      </View>
      {isMediaSizeExceeded && (
        <Text accessibilityRole="alert" style={styles.error}>
          {t('tellYourStory.mediaSizeExceededMessage', { maxFileSize: MAX_MEDIA_SIZE / 1024 ** 2 })}
        </Text>
      )}
      <View style={[styles.buttons, { width }]}>
        <View style={styles.half}>
          <GenericButton
            content={t(isStill ? 'common.Edit' : `tellYourStory.${videoLabel}`)}
            backgroundColor={colors.white}
            borderColor={colors.primaryBlue}
            color={colors.primaryBlue}
            isLoading={editor.isDownloading || editor.isEditorOpen || isTimelineVideoLoading}
            disabled={props.isControlsDisabledOnLoading && pick.isLoading}
            onPress={editor.edit}
            dataSet={editIntroButtonDataSet}
            style={styles.button}
          />
        </View>
        <View style={styles.half}>
          <GenericButton
            content={t(props.isEditMode ? 'common.Save' : 'common.Continue')}
            disabled={isMediaSizeExceeded === true}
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

/** In place of a video that the server has not made ready, or could not. */
function NothingToShow() {
  const { t } = useTranslation();
  const status = getVeskUploadingMediaStatus(useSelector(selectedVeskSelector), false);
  const { PROCESSING, ERROR } = EIntroMediaProcessingStatus;
  return (
    <View style={styles.nothing}>
      {status === ERROR && (
        <Text style={styles.reason}>{t('mediaStatusOverlays.somethingWentWrong')}</Text>
      )}
      {status === PROCESSING && (
        <Text style={styles.reason}>{t('enhancements.processingVeskCreation')}</Text>
      )}
    </View>
  );
}

/** Of both buttons, for long labels. */
const LEAST_WIDTH = calcWidth(320);

const styles = StyleSheet.create({
  content: { gap: calcHeight(20), paddingTop: 0 },
  media: { borderRadius: 20, overflow: 'hidden' },
  nothing: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: calcWidth(20),
    backgroundColor: colors.defaultGrayBg,
  },
  reason: { textAlign: 'center' },
  error: { color: tones.danger, fontSize: fontSizes.s14, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, maxWidth: '100%' },
  half: { flex: 1 },
  button: { width: '100%' },
});
