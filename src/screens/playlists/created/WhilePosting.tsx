import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { postPlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';

const Frame = ({ children }: { children: ReactNode }) => (
  <View style={styles.screen}>
    <Header headerLeft={() => <HomeButton />} />
    <View style={styles.middle}>{children}</View>
  </View>
);

/** The playlist is on its way, also when the screen is left. */
export function Posting() {
  const { t } = useTranslation();
  return (
    <Frame>
      <WaitingAnimation />
      <Text accessibilityRole="header" style={styles.title}>
        {t('playlistCreated.animationScreenText')}
      </Text>
    </Frame>
  );
}

/** The server has no playlist yet. What was chosen is still there. */
export function PostFailed({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  return (
    <Frame>
      <CloudAlert color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
      <Text accessibilityRole="header" style={styles.title}>
        {t('playlistCreated.failed.title')}
      </Text>
      <Text style={styles.text}>{t('playlistCreated.failed.description')}</Text>
      <GenericButton
        content={t('feedList.tryAgain')}
        onPress={() => dispatch(postPlaylist())}
        width={200}
      />
      {children}
    </Frame>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  middle: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: calcHeight(16),
    paddingBottom: calcHeight(80),
    paddingHorizontal: calcWidth(24),
  },
  title: {
    maxWidth: calcWidth(320),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s18,
    lineHeight: 1.35 * fontSizes.s18,
    textAlign: 'center',
  },
  text: {
    maxWidth: calcWidth(320),
    color: tones.secondaryText,
    fontSize: fontSizes.s15,
    lineHeight: 1.4 * fontSizes.s15,
    textAlign: 'center',
  },
});
