import { useId, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, LinearGradient, Path, Rect, Stop, Circle } from 'react-native-svg';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { ShadowedButton } from '@/ui/shadowed_button/ShadowedButton';
import { Text } from '@/ui/text/Text';
import { fontSizes, radii, tones, colors } from '@/ui/theme/theme';
import { YoutubeIcon } from '@/ui/shadowed_button/YoutubeIcon';
import { CreateVideoIcon, GalleryPictureIcon, ImportMediaIcon } from './sourceIcons';

const importBtnDataSet = { cy: 'createIntroButtons-import-btn' };

const galleryBtnDataSet = { cy: 'createIntroButtons-gallery-btn' };

/** On the web also that of the upload card. */
const videoBtnDataSet = { cy: 'createIntroButtons-video-btn' };

interface CreateIntroButtonsProps {
  createMediaTitle: string;
  createMediaDescription: string;
  // A source without its action has no card.
  onCreateMediaPress?: () => void;
  /** Web only. */
  onUploadPress?: () => void;
  /** Phones only. */
  onOpenFromGalleryPress?: () => void;
  onImportMediaPress: () => void;
  onWorkspaceVideosPress?: () => void;
  onDraftPress: () => void;
  /** The video editor is open already. */
  isCreateMediaDisabled: boolean;
  isDraftDisabled: boolean;
}

/** The ways to an intro. */
export function CreateIntroButtons({
  createMediaTitle,
  createMediaDescription,
  isCreateMediaDisabled,
  isDraftDisabled,
  ...handlers
}: CreateIntroButtonsProps) {
  const { t } = useTranslation();
  const hasDrafts = !isWeb || handlers.onCreateMediaPress !== undefined;
  return (
    <View style={styles.list}>
      {handlers.onCreateMediaPress && (
        <ShadowedButton
          title={createMediaTitle}
          description={createMediaDescription}
          renderIcon={() => <CreateVideoIcon />}
          onPress={handlers.onCreateMediaPress}
          disabled={isCreateMediaDisabled}
          dataSet={videoBtnDataSet}
        />
      )}
      {isWeb && handlers.onUploadPress && (
        <ShadowedButton
          title={t('tellYourStory.upload')}
          description={t('tellYourStory.uploadDescription')}
          renderIcon={() => <GalleryPictureIcon />}
          onPress={handlers.onUploadPress}
          disabled={isCreateMediaDisabled}
          dataSet={videoBtnDataSet}
        />
      )}
      {!isWeb && handlers.onOpenFromGalleryPress && (
        <ShadowedButton
          title={t('tellYourStory.gallery')}
          description={t('tellYourStory.galleryDescription')}
          renderIcon={() => <GalleryPictureIcon />}
          onPress={handlers.onOpenFromGalleryPress}
          disabled={isCreateMediaDisabled}
          dataSet={galleryBtnDataSet}
        />
      )}
      <ShadowedButton
        title={t('tellYourStory.import')}
        description={t('tellYourStory.importDescription')}
        renderIcon={() => <ImportMediaIcon />}
        smallIcons={importLogos}
        onPress={handlers.onImportMediaPress}
        dataSet={importBtnDataSet}
      />
      {handlers.onWorkspaceVideosPress && (
        <ShadowedButton
          title={t('tellYourStory.workspaceVideos')}
          description={t('tellYourStory.workspaceVideosDescription')}
          renderIcon={() => <WorkspaceVideosIcon />}
          onPress={handlers.onWorkspaceVideosPress}
          comingOn={2023}
        />
      )}
      {hasDrafts && (
        <Touchable
          disabled={isDraftDisabled}
          onPress={handlers.onDraftPress}
          style={[styles.drafts, isDraftDisabled && styles.off]}
        >
          <Text style={styles.draftsLabel}>
            {isWeb ? 'Video drafts' : t('tellYourStory.draft')}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const frames = [
  { x: 1, turn: -12, from: '#FE9900', to: '#FE6700' },
  { x: 13, turn: -4, from: '#FE00C1', to: '#FF3C27' },
  { x: 25, turn: 4, from: '#BC54BE', to: '#5802D5' },
  { x: 37, turn: 12, from: '#62BD00', to: '#17C868' },
];

/** A fan of videos. */
function WorkspaceVideosIcon() {
  const id = useId();
  return (
    <Svg width={51} height={53} viewBox="0 0 51 53" fill="none">
      <Defs>
        {frames.map(({ x, from, to }) => (
          <LinearGradient key={x} id={`${id}${x}`} x1={1} y1={0} x2={0} y2={1}>
            <Stop stopColor={from} />
            <Stop offset={1} stopColor={to} />
          </LinearGradient>
        ))}
      </Defs>
      {frames.map(({ x, turn }) => (
        <G key={x} transform={`rotate(${turn} ${x + 6.5} 26)`}>
          <Rect
            x={x}
            y={14}
            width={13}
            height={24}
            rx={3}
            stroke={`url(#${id}${x})`}
            strokeWidth={1.8}
          />
          <Path d={`M${x + 4.8} 23v6l4.6-3z`} fill={`url(#${id}${x})`} />
        </G>
      ))}
    </Svg>
  );
}

const grey = colors.lightGray39;
const pen = { stroke: grey, strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const Logo = ({ children }: { children: ReactNode }) => (
  <Svg width={20} height={20} viewBox="0 0 20 20" fill="none" {...pen} strokeWidth={1.6}>
    {children}
  </Svg>
);

const SlidesLogo = () => (
  <Logo>
    <Rect x={3.5} y={1.5} width={13} height={17} rx={2.4} />
    <Rect x={6.6} y={8} width={6.8} height={5} rx={0.8} strokeWidth={1.5} />
  </Logo>
);

const CircleFLogoIcon = () => (
  <Logo>
    <Circle cx={10} cy={10} r={8.2} />
    <Path d="M12.8 6.2h-1a1.8 1.8 0 0 0-1.8 1.8v9.6M7.6 10.6h4.6" strokeWidth={1.7} />
  </Logo>
);

const PhotosLogo = () => (
  <Logo>
    <Rect x={2} y={2} width={16} height={16} rx={4.6} />
    <Circle cx={10} cy={10} r={3.6} />
    <Circle cx={14.4} cy={5.6} r={1} fill={grey} stroke="none" />
  </Logo>
);

const SlideDeckLogoIcon = () => (
  <Logo>
    <Path d="M8.6 2.4a8 8 0 1 1-1.2 15.2" />
    <Rect x={1.6} y={5.4} width={9.2} height={9.2} rx={1.8} fill={grey} stroke="none" />
    <Path d="M5 12.6V7.4h1.7a1.6 1.6 0 0 1 0 3.2H5" stroke={colors.white} strokeWidth={1.3} />
  </Logo>
);

const NoteLogo = () => (
  <Logo>
    <Path d="M11 2.4v11a3.3 3.3 0 1 1-3.3-3.3M11 2.4a4.8 4.8 0 0 0 4.8 4.8" strokeWidth={2} />
  </Logo>
);

/** Where intros can be imported from, now or one day. */
const importLogos = [
  <SlidesLogo key="slides" />,
  <YoutubeIcon key="youtube" width={20} height={20} />,
  <CircleFLogoIcon key="f" />,
  <PhotosLogo key="photos" />,
  <SlideDeckLogoIcon key="deck" />,
  <NoteLogo key="note" />,
];

const styles = StyleSheet.create({
  list: { alignItems: 'center', maxWidth: '100%', paddingTop: calcHeight(24) },
  drafts: {
    paddingVertical: calcHeight(11),
    paddingHorizontal: 12,
    borderRadius: radii.small,
  },
  draftsLabel: { color: tones.secondaryText, fontSize: fontSizes.s15, textAlign: 'center' },
  off: { opacity: 0.5 },
});
