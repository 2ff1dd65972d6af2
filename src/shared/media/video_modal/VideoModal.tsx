import equal from 'fast-deep-equal';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { EFileType } from '@/data/content/records/veskRecords';
import { isWeb } from '@/platform/os';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight, calcWidth, WEB_CONTAINER_WIDTH } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { MediaViewer } from '../players/MediaViewer';
import type { MediaDetails, MediaViewerProps } from '../players/mediaViewerProps';
import { Touchable } from '@/ui/buttons/Touchable';

interface Props extends MediaViewerProps {
  /** In its place on the screen, not in a dialog. */
  isInline?: boolean;
  isVisible?: boolean;
  /** The address, or with `videoLinkRequired` the server's reference. */
  videoUrl?: string | null;
  title?: string;
  /** A button needs its action; the texts alone show nothing. */
  btnLeftLabel?: string;
  btnRightLabel?: string;
  btnLeftStyle?: VideoModalButtonStyle;
  btnRightStyle?: VideoModalButtonStyle;
  onBtnLeftClick?: () => void;
  onBtnRightClick?: () => void;
  onBackdropPress?: () => void;
  onModalHide?: () => void;
}

/** Tall enough for an upright video between the title and the buttons. */
const ROOM = isWeb
  ? { width: 600, aside: 0, above: 168 }
  : { width: Infinity, aside: 60, above: 490 };

/** In lower ones nobody could follow an upright video. It leaves the buttons of small phones in sight. */
const LEAST_HEIGHT = 354;

/** Plays one video in front of the app, in a box of the video's own shape. */
export function VideoModal({
  isInline = false,
  isVisible,
  videoUrl,
  title,
  btnLeftLabel,
  btnRightLabel,
  btnLeftStyle,
  btnRightStyle,
  onBtnLeftClick,
  onBtnRightClick,
  onBackdropPress,
  onModalHide,
  ...viewerProps
}: Props) {
  const { t } = useTranslation();
  const box = useVideoBox();
  const content = (
    <View style={styles.block}>
      {!!title && (
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
      )}
      <View style={[styles.video, box.size]}>
        <MediaViewer
          disableSeekbar
          disableVolume
          disableFullscreen
          tapAnywhereToPause
          mediaURI={videoUrl}
          mediaType={EFileType.VIDEO}
          paused={false}
          onMediaDetails={box.onMediaDetails}
          {...viewerProps}
        />
      </View>
      <View style={[styles.buttons, { minWidth: box.size.width }]}>
        <VideoModalButton label={btnLeftLabel} look={btnLeftStyle} onPress={onBtnLeftClick} />
        <VideoModalButton label={btnRightLabel} look={btnRightStyle} onPress={onBtnRightClick} />
      </View>
    </View>
  );
  if (isInline) return content;
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={title || t('common.explanationVideo')}
      animationInTiming={700}
      animationOutTiming={700}
      backdropOpacity={0.7}
      backdropTransitionOutTiming={0}
      onBackButtonPress={onBackdropPress ?? onBtnRightClick}
      onBackdropPress={onBackdropPress}
      onModalHide={onModalHide}
      style={styles.screen}
    >
      {content}
    </Modal>
  );
}

/** The box is upright until the video has told its size. */
function useVideoBox() {
  const dispatch = useDispatch();
  const window = useWindowDimensions();
  const [details, setDetails] = useState<MediaDetails>();

  const maxHeight = Math.max(LEAST_HEIGHT, window.height - calcHeight(ROOM.above));
  const maxWidth = Math.min(ROOM.width, window.width - calcWidth(ROOM.aside));
  const ratio = details?.width && details.height ? details.width / details.height : 9 / 16;
  const width = Math.min(maxWidth, maxHeight * ratio);
  const size = { width, height: width / ratio };

  const onMediaDetails = (next: MediaDetails) => {
    const data = { details: next, videoSizes: details };
    dispatch(log({ event: 'VideoModal: handleVideoDetails', data }));
    if (!equal(next, details)) setDetails(next);
  };
  return { size, onMediaDetails };
}

type VideoModalButtonStyle = keyof typeof looks;

interface ButtonProps {
  label?: string;
  look?: VideoModalButtonStyle;
  onPress?: () => void;
}

/** Its place stays empty without an action, so that the other one keeps its side. */
function VideoModalButton({ label, look = 'transparent', onPress }: ButtonProps) {
  if (!onPress) return <View />;
  const { color, ...ground } = looks[look];
  return (
    <Touchable onPress={onPress} style={[styles.button, ground]}>
      <Text style={[styles.label, { color }]}>{label}</Text>
    </Touchable>
  );
}

const looks = {
  primary: {
    color: colors.white,
    backgroundColor: colors.primaryBlue,
    borderColor: colors.primaryBlue,
  },
  secondary: { color: colors.text, backgroundColor: colors.gray16, borderColor: colors.gray16 },
  transparent: {
    color: colors.white,
    backgroundColor: colors.transparentBlack,
    borderColor: colors.white,
  },
};

const styles = StyleSheet.create({
  screen: { margin: 0, alignItems: 'center', backgroundColor: tones.stage },
  block: {
    flex: 1,
    width: '100%',
    maxWidth: WEB_CONTAINER_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    padding: calcHeight(16),
  },
  title: {
    marginBottom: calcHeight(32),
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s20,
    lineHeight: 1.3 * fontSizes.s20,
    textAlign: 'center',
  },
  video: {
    maxWidth: '100%',
    borderRadius: 15,
    overflow: 'hidden',
    ...shadows.floating,
  },
  // Under the film, from edge to edge.
  buttons: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    maxWidth: '100%',
    marginTop: calcHeight(16),
  },
  button: {
    flexShrink: 1,
    paddingVertical: calcHeight(8),
    paddingHorizontal: calcWidth(16),
    borderWidth: 1,
    borderRadius: 32,
  },
  label: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16, textAlign: 'center' },
});
