import Presentation from 'lucide-react-native/icons/presentation';
import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { TextKey } from '@/core/texts/textKey';
import type { RouteParams, ScreenRoute } from '@/core/routes/routeParams';
import { settings } from '@/core/environment/settings';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { readClipboard } from '@/platform/clipboard/readClipboard';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { openWindow } from '@/platform/links/openWindow';
import { isWeb } from '@/platform/os';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
import { SlidesPlayer } from '@/shared/media/players/SlidesPlayer';
import { formatMediaSize } from '@/shared/media/video_modal/formatMediaSize';
import { VideoModal } from '@/shared/media/video_modal/VideoModal';
import { UrlInput } from '@/shared/media/youtube_import/UrlInput';
import { googleSlidesSites } from './googleSlidesSites';
import { HowToGetTheLink } from './HowToGetTheLink';
import { useEmbedCode } from './useEmbedCode';

const continueDataSet = { cy: 'GoogleSlides-continue-button' };

/** Takes the code with which a published presentation is embedded, and shows what it leads to. */
export function GoogleSlides() {
  const { t } = useTranslation();
  const { initialMedia, setGoogleSlidesMedia } = useRoute<ScreenRoute<'VeskGoogleSlides'>>().params;
  const { text, setText, media, isValidating, errorCode, tidy } = useEmbedCode(initialMedia);
  const [isExplained, setIsExplained] = useState(false);
  const goBack = useReturn();
  const box = useBox(media);

  const paste = async () => {
    const copied = await readClipboard();
    if (copied) setText(copied);
  };
  const takeOver = () => {
    if (media && media.original_embed !== initialMedia?.original_embed) {
      setGoogleSlidesMedia(media as MediaRecord);
    }
    goBack({ openImportMediaPanel: false });
  };

  const { media_url: url = '', width, height } = media ?? {};
  return (
    <View style={styles.screen}>
      <Header
        title={t('googleSlides.title')}
        onBackButtonPress={() => goBack({ openImportMediaPanel: true })}
        headerRight={() => (
          <RoundButton
            label={t('googleSlides.openSite')}
            onPress={() => openWindow(googleSlidesSites.slides)}
          >
            <Presentation color={colors.primaryBlue} size={calcWidth(20)} />
          </RoundButton>
        )}
      />
      <ScrollView
        bounces={false}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        <UrlInput
          fullWidth
          selectTextOnFocus
          placeholder={t('googleSlides.inputPlaceholder')}
          value={text}
          onChangeText={setText}
          onCopyFromClipboard={() => void paste()}
          onCleanUrl={() => setText('')}
        />
        <View style={[styles.preview, !url && styles.empty, box]}>
          {isValidating ? (
            <ActivityIndicator
              accessibilityLabel={t('buttons.loading')}
              color={colors.primaryBlue}
              size="large"
            />
          ) : url ? (
            <SlidesPlayer
              url={url}
              initialSizes={width && height ? { width, height } : undefined}
            />
          ) : (
            <>
              {errorCode ? (
                <Text role="alert" style={[styles.note, styles.error]}>
                  {t([`googleSlides.errors.${errorCode}` as TextKey, 'googleSlides.errors.common'])}
                </Text>
              ) : (
                <Text style={styles.note}>{t('googleSlides.empty')}</Text>
              )}
              {tidy && <GenericButton content={t('googleSlides.tidy')} onPress={tidy} />}
            </>
          )}
        </View>
        {!!url && (
          <GenericButton
            content={t('common.Continue')}
            dataSet={continueDataSet}
            onPress={takeOver}
            style={styles.continue}
          />
        )}
      </ScrollView>
      <HowToGetTheLink isNeeded={!initialMedia} onReadMorePress={() => setIsExplained(true)} />
      <VideoModal
        isVisible={isExplained}
        videoUrl={settings.googleSlidesVideoId}
        videoLinkRequired
        isAutoPlay
        isMutedInitial={false}
        btnRightLabel={t('common.Close')}
        btnRightStyle="primary"
        onBtnRightClick={() => setIsExplained(false)}
      />
    </View>
  );
}

/** Back to the screen below, which learns whether to offer its imports again. */
function useReturn() {
  const navigation = useNavigation<StackNavigationProp<RouteParams>>();
  const goBack = (params: { openImportMediaPanel: boolean }) => {
    // The second of two fast taps would leave a second screen.
    if (!navigation.isFocused()) return;
    const { routes, index } = navigation.getState();
    const below = routes[index - 1];
    if (below) navigation.dispatch(StackActions.popTo(below.name, params, { merge: true }));
    else navigation.goBack();
  };
  const leave = useEffectEvent(() => {
    if (!navigation.isFocused()) return false;
    goBack({ openImportMediaPanel: true });
    return true;
  });
  useEffect(() => onBackPress(() => leave()), []);
  return goBack;
}

/** As large as the presentation may be here; without one a wide empty place. */
function useBox(media?: Pick<MediaRecord, 'width' | 'height'>) {
  const { height: windowHeight } = useWindowDimensions();
  const width = useContentWidth();
  const initialWidth = media?.width || 16;
  const initialHeight = media?.height || 9;
  // Until there is one, the place ends above the help, which stands open.
  const maxHeight = Math.round(windowHeight - (media ? 400 : 530));
  // Wide presentations keep within the height too.
  const fitting = Math.max(MIN_WIDTH, (maxHeight * initialWidth) / initialHeight);
  const maxWidth = Math.round(Math.min(width - (isWeb ? 120 : 80), fitting));
  return formatMediaSize({
    initialWidth,
    initialHeight,
    maxWidth,
    maxHeight,
    isGoogleSlides: true,
  });
}

const MIN_WIDTH = 240;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    alignItems: 'center',
    width: '100%',
    maxWidth: 960,
    alignSelf: 'center',
    paddingTop: calcHeight(15),
    paddingHorizontal: calcWidth(20),
    paddingBottom: calcHeight(15),
  },
  preview: {
    alignItems: 'center',
    justifyContent: 'center',
    maxWidth: '100%',
    marginTop: calcHeight(25),
    borderRadius: 15,
    backgroundColor: colors.shadowColor,
    overflow: 'hidden',
  },
  empty: { borderWidth: 2, borderStyle: 'dashed', borderColor: tones.line },
  note: {
    maxWidth: 420,
    padding: 20,
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    lineHeight: 1.4 * fontSizes.s15,
    textAlign: 'center',
  },
  error: { color: tones.danger },
  continue: { alignSelf: 'flex-end', marginVertical: calcHeight(25) },
});
