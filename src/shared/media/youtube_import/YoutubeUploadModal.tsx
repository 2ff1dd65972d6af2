import { type Ref, useImperativeHandle, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { SITE_URL, YOUTUBE_PLAYER_URL, YOUTUBE_SITE_URL } from '@/core/environment/environment';
import { readClipboard } from '@/platform/clipboard/readClipboard';
import { isWeb } from '@/platform/os';
import { openWindow } from '@/platform/links/openWindow';
import { YoutubePlayer } from '@/platform/youtube_player/YoutubePlayer';
import type { MediaControls } from '@/shared/media/media_controller/mediaControls';
import { playerTimeTimeConvertor } from '@/shared/media/players/playerTimeTimeConvertor';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { Switch } from '@/ui/form/Switch';
import { Header } from '@/ui/headers/Header';
import { Modal } from '@/ui/modal/Modal';
import { RangeSlider } from '@/ui/range_slider/RangeSlider';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { LeftToRight } from '@/ui/widgets/LeftToRight';
import { UrlInput } from './UrlInput';
import { useYoutubeClip } from './useYoutubeClip';
import { LinearGradient } from 'expo-linear-gradient';
import Play from 'lucide-react-native/icons/play';

export interface YoutubeUploadModalHandle {
  open(): void;
  close(): void;
}

interface Props {
  ref?: Ref<YoutubeUploadModalHandle>;
  mediaControls: Pick<MediaControls, 'youtubeMedia' | 'setYoutubeMedia'>;
  /** A clip was handed over. */
  closeMediaModal?: () => void;
  /** The screen's name in tracked events. */
  from?: string;
  /** The creator backed out. */
  onClose?: () => void;
}

/** Height of all else on the card, and of the margins around it. */
const BESIDE_PLAYER = 460;

/** Of the slider: thumbs closer together could not be told apart. */
const MIN_GAP = 40 / 328;

const openYoutube = () => openWindow(YOUTUBE_SITE_URL);

/** Takes a YouTube link, and the part of its video that is to be shown. */
export function YoutubeUploadModal({ ref, mediaControls, closeMediaModal, from, onClose }: Props) {
  const { t } = useTranslation();
  // Large windows keep the place that the dialog was opened from.
  const window = useWindowDimensions();
  const isCard = window.width > 900 && isWeb;
  // In low ones the video gives way, so that the last button stays in sight.
  const width = isCard ? ((window.height - BESIDE_PLAYER) * 16) / 9 : undefined;
  const dispatch = useDispatch();
  const { bottom } = useSafeAreaInsets();
  const [isVisible, setIsVisible] = useState(false);
  const making = useYoutubeClip(mediaControls.youtubeMedia);
  const { link, videoId, trimmed, clip } = making;

  const close = () => {
    setIsVisible(false);
    making.reset();
  };
  useImperativeHandle(ref, () => ({ open: () => setIsVisible(true), close }));

  const leave = () => {
    close();
    onClose?.();
  };
  const paste = async () => {
    const text = await readClipboard();
    if (text) making.setLink(text.trim());
  };
  const toggleCaptions = (is_on: boolean) => {
    making.setCaptions(is_on);
    dispatch(trackEvent({ event: 'youtube_subtitles', props: { from, is_on } }));
  };
  const handOver = () => {
    const props = { page_title: 'YoutubeUploadModal', from };
    dispatch(trackEvent({ event: 'continue_btn', props }));
    if (!clip) return;
    mediaControls.setYoutubeMedia(clip);
    closeMediaModal?.();
    close();
  };

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel="YouTube"
      isFullScreen={!isCard}
      onBackButtonPress={leave}
      style={isCard ? styles.around : styles.screen}
    >
      <View style={isCard ? styles.card : styles.whole}>
        <Header
          headerRight={() => <YoutubeBadge onPress={openYoutube} />}
          onBackButtonPress={leave}
          title="YouTube"
        />
        <KeyboardAwareView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
          <UrlInput
            fullWidth
            onChangeText={making.setLink}
            onCleanUrl={() => making.setLink('')}
            onCopyFromClipboard={paste}
            placeholder={t('createVeskStack.createVeskIntro.inputPlaceholder')}
            selectTextOnFocus
            value={link}
          />
          {link.trim() !== '' && !videoId && (
            <Text role="alert" style={styles.wrong}>
              {t('createVeskStack.createVeskIntro.notYoutube')}
            </Text>
          )}
          {videoId ? (
            <View style={[styles.player, { maxWidth: width }]}>
              <YoutubePlayer
                key={videoId}
                ref={making.player}
                isAutoPlay
                onStateChange={making.onStateChange}
                owner={SITE_URL}
                site={YOUTUBE_PLAYER_URL}
                videoId={videoId}
              />
            </View>
          ) : (
            <Touchable
              accessibilityRole="link"
              onPress={openYoutube}
              style={[styles.player, styles.empty]}
            >
              <Text style={styles.emptyText}>
                {t('createVeskStack.createVeskIntro.openYoutube')}
              </Text>
            </Touchable>
          )}
          {trimmed && (
            <>
              <View>
                <RangeSlider
                  formatValue={playerTimeTimeConvertor}
                  labels={[
                    t('createVeskStack.createVeskIntro.clipStart'),
                    t('createVeskStack.createVeskIntro.clipEnd'),
                  ]}
                  max={trimmed.length}
                  minGap={MIN_GAP}
                  onChange={making.setRange}
                  range={trimmed.range}
                />
                <LeftToRight style={styles.times}>
                  {trimmed.range.map((seconds, index) => (
                    <Text key={index} style={styles.time}>
                      {playerTimeTimeConvertor(seconds)}
                    </Text>
                  ))}
                </LeftToRight>
              </View>
              <View style={styles.captions}>
                <Text style={styles.captionsText}>
                  {t('createVeskStack.createVeskIntro.enableYoutubeSubtitles')}
                </Text>
                <Switch
                  isOn={making.withCaptions}
                  label={t('createVeskStack.createVeskIntro.enableYoutubeSubtitles')}
                  onToggle={toggleCaptions}
                />
              </View>
              <GenericButton
                content={t('common.Continue')}
                dataSet={{ cy: 'youtube-continue' }}
                isLoading={!clip}
                onPress={handOver}
                style={styles.continue}
                width={240}
              />
            </>
          )}
        </KeyboardAwareView>
      </View>
    </Modal>
  );
}

/** Leads to the site where the videos are. */
function YoutubeBadge({ onPress }: { onPress: () => void }) {
  return (
    <Touchable accessibilityLabel="YouTube" accessibilityRole="link" onPress={onPress}>
      <LinearGradient colors={[colors.pinkChoose, colors.lightRed]} style={styles.badge}>
        <Play color={colors.white} fill={colors.white} size={calcWidth(16)} />
      </LinearGradient>
    </Touchable>
  );
}

const SIZE = calcWidth(41);

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-start', backgroundColor: colors.white },
  whole: { flex: 1, alignSelf: 'stretch' },
  around: { alignItems: 'center', padding: 24 },
  card: {
    width: 620,
    // As high as all of it, so that nothing moves when the clip comes.
    height: 716,
    maxHeight: '100%',
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.floating,
  },
  content: {
    gap: 24,
    width: '100%',
    maxWidth: calcWidth(560),
    alignSelf: 'center',
    paddingTop: 16,
    paddingHorizontal: calcWidth(20),
  },
  wrong: { marginTop: -12, color: tones.danger, fontSize: fontSizes.s14, textAlign: 'center' },
  player: {
    alignSelf: 'center',
    width: '100%',
    minWidth: 200,
    aspectRatio: 16 / 9,
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.lightGray3,
  },
  empty: { alignItems: 'center', justifyContent: 'center', padding: 24 },
  emptyText: {
    maxWidth: 280,
    color: tones.secondaryText,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  time: { color: tones.secondaryText, fontSize: fontSizes.s14 },
  captions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
  },
  captionsText: { flexShrink: 1 },
  continue: { alignSelf: 'center' },
  badge: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    paddingStart: 2,
    borderRadius: SIZE / 2,
  },
});
