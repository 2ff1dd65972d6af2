import type { LucideIcon } from 'lucide-react-native';
import Camera from 'lucide-react-native/icons/camera';
import Clapperboard from 'lucide-react-native/icons/clapperboard';
import Images from 'lucide-react-native/icons/images';
import Upload from 'lucide-react-native/icons/upload';
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { EVideoEditorEntryPoint } from '@/data/uploads/video_editor_bridge/videoEditorRecords';
import { isWeb } from '@/platform/os';
import type { MediaControls } from '@/shared/media/media_controller/mediaControls';
import {
  YoutubeUploadModal,
  type YoutubeUploadModalHandle,
} from '@/shared/media/youtube_import/YoutubeUploadModal';
import { Modal } from '@/ui/modal/Modal';
import { calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { YoutubeIcon } from '@/ui/shadowed_button/YoutubeIcon';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

export interface MediaSourceModalHandle {
  open(): void;
  close(): void;
}

interface Props {
  ref?: Ref<MediaSourceModalHandle>;
  mediaControls: MediaControls;
  /** No videos. */
  photoOnly?: boolean;
  /** The screen's name in tracked events. */
  from?: string;
}

type Source = [icon: LucideIcon, title: string, onPress: () => void];

/** Asks where a picture or a video comes from. The screen closes it when something was picked. */
export function MediaSourceModal({ ref, mediaControls, photoOnly = false, from }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const youtube = useRef<YoutubeUploadModalHandle>(null);
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  useImperativeHandle(ref, () => ({ open: () => setIsVisible(true), close }), []);

  const openYoutube = () => {
    youtube.current?.open();
    dispatch(trackEvent({ event: 'add_media', props: { media_type: 'youtube', from } }));
  };
  const createVideo = () =>
    void mediaControls.launchVideoEditor({ entryPoint: EVideoEditorEntryPoint.CAMERA });

  const { launchImageCamera, launchImageLibrary, launchLibrary } = mediaControls;
  const ofPhone: Source[] = photoOnly
    ? [
        [Camera, t('common.photo'), launchImageCamera],
        [Images, t('common.gallery'), launchImageLibrary],
      ]
    : [[Clapperboard, t('common.create'), createVideo]];
  const ofBrowser: Source[] = [
    photoOnly
      ? [Images, t('common.uploadMedia'), launchImageLibrary]
      : [Upload, t('common.uploadMedia'), launchLibrary],
  ];

  return (
    <>
      <Modal
        isVisible={isVisible}
        accessibilityLabel={t('createVeskStack.createVeskIntro.headerTitle')}
        animationIn="zoomIn"
        onBackdropPress={close}
        style={styles.screen}
      >
        <View style={styles.panel}>
          <View style={styles.header}>
            <SourceIllustration />
            <Text accessibilityRole="header" style={styles.title}>
              {t('createVeskStack.createVeskIntro.headerTitle')}
            </Text>
          </View>
          <View style={styles.controls}>
            {(isWeb ? ofBrowser : ofPhone).map(([Icon, title, onPress]) => (
              <SourceControl
                key={title}
                icon={<Icon size={calcWidth(34)} color={colors.primaryBlue} strokeWidth={1.6} />}
                onPress={onPress}
                title={title}
              />
            ))}
            {!photoOnly && (
              <SourceControl
                icon={<YoutubeIcon height={calcWidth(44)} width={calcWidth(42)} />}
                onPress={openYoutube}
                title={t('common.youtube')}
              />
            )}
          </View>
        </View>
      </Modal>
      {!photoOnly && (
        <YoutubeUploadModal ref={youtube} closeMediaModal={close} mediaControls={mediaControls} />
      )}
    </>
  );
}

interface ControlProps extends Pick<TouchableProps, 'onPress'> {
  title: string;
  icon: ReactNode;
}

/** One of the sources: a large drawing with its name. */
function SourceControl({ title, icon, onPress }: ControlProps) {
  return (
    <Touchable accessibilityLabel={title} onPress={onPress} style={styles.control}>
      <View style={styles.tile}>{icon}</View>
      <Text numberOfLines={2} style={styles.name}>
        {title}
      </Text>
    </Touchable>
  );
}

const SIZE = calcWidth(isWeb ? 107 : 115);

/** A film clapperboard in a circle. */
function SourceIllustration() {
  const size = calcWidth(82);
  return (
    <Svg width={size} height={size} viewBox="0 0 82 82" fill="none">
      <Circle cx="41" cy="41" r="41" fill={colors.lightblue4} />
      <Rect x="20" y="37" width="42" height="26" rx="4" fill={colors.primaryBlue} />
      <Path
        d="M20.4 30.2 58.6 19a3 3 0 0 1 3.7 2l1 3.5a2 2 0 0 1-1.4 2.5L21 39z"
        fill={colors.text}
      />
      <Path
        d="m27 28.3 5.6 6.9M36.5 25.5l5.6 6.9M46 22.7l5.6 6.9"
        stroke={colors.white}
        strokeWidth="3"
      />
      <Path d="M37 44.5v11l9-5.5z" fill={colors.white} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', padding: 12 },
  panel: {
    width: calcWidth(300),
    maxWidth: '100%',
    overflow: 'hidden',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.floating,
  },
  header: {
    alignItems: 'center',
    gap: 12,
    padding: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGray1,
    backgroundColor: colors.overviewBackground,
  },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18, textAlign: 'center' },
  controls: { flexDirection: 'row', justifyContent: 'center', gap: 16, padding: 20 },
  control: { flexShrink: 1, width: SIZE, alignItems: 'center', gap: 10, borderRadius: radii.card },
  tile: {
    width: '100%',
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.raised,
  },
  name: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
    textAlign: 'center',
  },
});
