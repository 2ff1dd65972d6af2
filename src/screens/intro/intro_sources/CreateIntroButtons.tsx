import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, G, LinearGradient, Path, Rect, Stop, type SvgProps } from 'react-native-svg';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { ShadowedButton } from '@/ui/shadowed_button/ShadowedButton';
import { Text } from '@/ui/text/Text';
import { fontSizes, radii, tones } from '@/ui/theme/theme';
import { importLogos } from './importLogos';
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
function WorkspaceVideosIcon(props: SvgProps) {
  const id = useId();
  return (
    <Svg width={51} height={53} viewBox="0 0 51 53" fill="none" {...props}>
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
