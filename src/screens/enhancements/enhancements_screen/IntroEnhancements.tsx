import { useIsFocused } from '@react-navigation/native';
import AudioLines from 'lucide-react-native/icons/audio-lines';
import Captions from 'lucide-react-native/icons/captions';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { localeName } from '@/core/texts/localeName';
import type { ContentLocale } from '@/core/activity/appActivityRecords';
import { saveIntroEnhancementsChanges } from '@/data/content/open_vesk/createVeskActions';
import { selectVeskIntroMedia } from '@/data/content/open_vesk/createVeskSelectors';
import { EUploadStatus } from '@/data/content/records/veskRecords';
import { IntroEnhancementAnimation } from '@/screens/enhancements/IntroEnhancementAnimation';
import { LanguageSelectModal } from '@/screens/enhancements/LanguageSelectModal';
import { SettingButton } from '@/screens/enhancements/SettingButton';
import { SubtitlesPanel } from '@/screens/enhancements/subtitles_panel/SubtitlesPanel';
import { useLineEdits } from '@/screens/enhancements/subtitles_panel/useLineEdits';
import { useSave } from '@/data/content/saving/useSave';
import { VimeoVideoPlayer } from '@/shared/media/players/VimeoVideoPlayer';
import { useVimeoLink } from '@/shared/media/players/useVimeoLink';
import { calcHeight, calcWidth, keyboardDismiss } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { EnhancementsBar } from './EnhancementsBar';
import type { EnhancementChoices } from './enhancementChoices';
import { useEnhancementChoices } from './useEnhancementChoices';
import { usePlayback } from './usePlayback';
import { useReviewedIntro } from './useReviewedIntro';

const SPARKLE_MS = 2000;

/** The sparkle over the picture: when the screen opens, and whenever it is asked for again. */
function useSparkle() {
  const isFocused = useIsFocused();
  const [since, setSince] = useState(1);
  const [isOver, setIsOver] = useState(0);
  useEffect(() => {
    if (!isFocused) return undefined;
    const timer = setTimeout(() => setIsOver(since), SPARKLE_MS);
    return () => clearTimeout(timer);
  }, [isFocused, since]);
  return {
    isSparkling: isFocused && isOver !== since,
    sparkle: () => setSince(before => before + 1),
  };
}

/** Where the chosen version of the intro plays; links of both are looked up at once. */
function useIntroSource({ original, enhanced, isSpeechOn }: EnhancementChoices, useVimeo: boolean) {
  const introMedia = useSelector(selectVeskIntroMedia);
  const originalLink = useVimeoLink(useVimeo, original?.media_url);
  const enhancedLink = useVimeoLink(useVimeo, enhanced?.media_url);
  const version = isSpeechOn ? enhanced : original;
  const link = isSpeechOn ? enhancedLink : originalLink;

  if (!version) return { mediaURI: introMedia?.media_url };
  if (!useVimeo) return { mediaURI: version.s3_video_url ?? introMedia?.media_url };
  if (link.vimeoVideoUri || link.isFetchingLink) return { mediaURI: link.vimeoVideoUri };
  // The player says what is wrong with it.
  return { mediaURI: version.media_url, videoLinkRequired: true };
}

interface Props {
  /** The button says that it saves. */
  isEdit?: boolean;
  /** Plays by the server's links in place of the files themselves. */
  useVimeo?: boolean;
  /** What was chosen is saved. */
  onSaved: () => void;
}

/** The intro as learners will see it: with or without subtitles, and with clearer speech. */
export function IntroEnhancements({ isEdit = false, useVimeo = false, onSaved }: Props) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const width = useContentWidth();
  const isWide = width >= WIDE;
  /** Height of the film for each point of its width. */
  const [steepness, setSteepness] = useState(0);
  const [isEditing, setIsEditing] = useState(false);
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const { isSaving, save: keep } = useSave();
  const choices = useEnhancementChoices();
  const { isSubtitlesOn, isSpeechOn, subtitles, locale, enhanced } = choices;
  const { missingLocale, readyLocales } = choices;
  const { areSubtitlesAvailable, areSubtitlesLoading, isSpeechLoading } = choices;
  const edits = useLineEdits(subtitles);
  const source = useIntroSource(choices, useVimeo);
  const playback = usePlayback(edits.lines);
  const { isSparkling, sparkle } = useSparkle();
  useReviewedIntro({
    enhancements_available: enhanced !== undefined,
    subtitle_available: areSubtitlesAvailable,
    subtitles_enabled: isSubtitlesOn,
    enhancements_enabled: isSpeechOn,
  });

  const language = t(locale ? localeName(locale) : 'vesksMagic.originalLocale');
  const notice =
    missingLocale && t('vesksMagic.translationFailed', { language: t(localeName(missingLocale)) });
  const closePanel = () => {
    keyboardDismiss();
    setIsEditing(false);
  };
  const switchSpeech = () => {
    if (!isSpeechOn) sparkle();
    playback.changeVersion();
    choices.switchSpeech();
  };
  const selectLanguage = (chosen: ContentLocale) => {
    choices.chooseLocale(chosen.locale);
    setIsPickerOpen(false);
  };
  const save = () => {
    playback.pause();
    keep(saveIntroEnhancementsChanges(), onSaved);
  };

  return (
    <View style={[styles.screen, { paddingTop: insets.top }]}>
      <StatusBar barStyle="light-content" />
      <EnhancementsBar
        isEdit={isEdit}
        isWaiting={
          isSaving ||
          (isSubtitlesOn && !subtitles?.enabled && subtitles?.upload_status !== EUploadStatus.done)
        }
        onNext={save}
        editing={
          isEditing
            ? { language, onLanguagePress: () => setIsPickerOpen(true), onDone: closePanel }
            : undefined
        }
      />
      <View
        style={[
          styles.stage,
          // The switches follow the picture, not a black band.
          !isWide &&
            steepness > 0 && {
              flexGrow: 0,
              flexBasis: width * steepness,
              marginBottom: isEditing ? 'auto' : 0,
            },
        ]}
      >
        {!!source.mediaURI && (
          <VimeoVideoPlayer
            mediaViewerProps={{
              ...source,
              ...playback.events,
              onMediaDetails(details) {
                setSteepness(details.width && details.height / details.width);
                playback.events.onMediaDetails();
              },
              ...withoutControls,
              lines: isSubtitlesOn || isEditing ? edits.lines : undefined,
            }}
          />
        )}
        {isSparkling && <IntroEnhancementAnimation />}
      </View>
      {notice && !isEditing && (
        <Text role="alert" style={styles.notice}>
          {notice}
        </Text>
      )}
      {isEditing ? (
        <SubtitlesPanel
          notice={notice}
          subtitles={subtitles}
          edits={edits}
          currentNum={playback.currentNum}
          isPlaying={playback.isPlaying}
          onScroll={playback.pause}
          onSelect={playback.selectLine}
          onClose={closePanel}
        />
      ) : (
        <View
          style={[
            styles.settings,
            isWide && styles.wide,
            { paddingBottom: insets.bottom + calcHeight(16) },
          ]}
        >
          <View style={isWide && styles.half}>
            <SettingButton
              title={t('vesksMagic.buttons.subtitles')}
              subtitle={areSubtitlesAvailable ? language : undefined}
              disabledDescription={t('vesksMagic.buttons.unavailableInThisLanguage')}
              enabled={isSubtitlesOn}
              disabled={!areSubtitlesAvailable}
              isLoading={areSubtitlesLoading}
              icon={<Captions size={24} strokeWidth={1.75} color={colors.white} />}
              onEdit={() => setIsEditing(true)}
              editLabel={t('vesksMagic.editSubtitles')}
              onSwitchPress={choices.switchSubtitles}
              testID="subtitles-setting"
            />
          </View>
          <View style={isWide && styles.half}>
            <SettingButton
              title={t('vesksMagic.buttons.speechMagic')}
              disabledDescription={t('vesksMagic.buttons.noEnhancementsMade')}
              enabled={isSpeechOn}
              disabled={!enhanced}
              isLoading={isSpeechLoading}
              icon={<AudioLines size={24} strokeWidth={1.75} color={colors.white} />}
              onSwitchPress={switchSpeech}
              testID="speech-setting"
            />
          </View>
        </View>
      )}
      <LanguageSelectModal
        isVisible={isPickerOpen}
        onClose={() => setIsPickerOpen(false)}
        onLocaleSelect={selectLanguage}
        current={locale}
        ready={readyLocales}
      />
    </View>
  );
}

const withoutControls = {
  disableVolume: true,
  disablePlayPause: true,
  disableFullscreen: true,
  disableTimer: true,
  disableSeekbar: true,
  tapAnywhereToPause: true,
  withPlayButton: true,
  // The switch of the subtitles does something that one can see.
  withSampleLine: true,
} as const;

/** From this width on both choices stand in one line. */
const WIDE = 700;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.black },
  stage: { flex: 1 },
  notice: {
    paddingTop: calcHeight(12),
    paddingHorizontal: calcWidth(16),
    color: colors.white,
    fontSize: fontSizes.s14,
    textAlign: 'center',
  },
  settings: { gap: 10, paddingTop: calcHeight(12), paddingHorizontal: calcWidth(16) },
  wide: { flexDirection: 'row', alignSelf: 'center', width: '100%', maxWidth: 860 },
  half: { flex: 1 },
});
