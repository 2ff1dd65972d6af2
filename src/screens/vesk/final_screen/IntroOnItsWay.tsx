import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { VideoStage } from '@/shared/creation/VideoStage';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  /** The way out: the upload goes on without the screen. */
  headerLeft: () => ReactElement;
}

/** Covers a screen of the vesk while its intro video is being uploaded. */
export function IntroOnItsWay({ headerLeft }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.screen}>
      <Header headerLeft={headerLeft} />
      <View style={styles.middle}>
        <WaitingAnimation />
        <Text accessibilityRole="header" style={styles.text}>
          {t('veskCreated.animationScreenText')}
        </Text>
        <VideoStage />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: calcHeight(80),
    paddingHorizontal: calcWidth(24),
  },
  text: {
    maxWidth: calcWidth(320),
    marginTop: calcHeight(24),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    lineHeight: 1.35 * fontSizes.s18,
    textAlign: 'center',
  },
});
