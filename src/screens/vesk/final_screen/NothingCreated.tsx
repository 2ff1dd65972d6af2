import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Routes } from '@/core/routes/Routes';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { ShareJourneyIllustration } from '../overview/ShareJourneyIllustration';

/** The end of a creation in which every step was skipped: there is no vesk. */
export function NothingCreated({ children }: { children: ReactNode }) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const startAgain = () =>
    navigation.reset({ index: 0, routes: [{ name: Routes.CreateVeskStack.VeskTellYourStory }] });
  return (
    <View style={styles.screen}>
      <Header headerLeft={() => <HomeButton />} />
      <View style={styles.middle}>
        <ShareJourneyIllustration />
        <Text accessibilityRole="header" style={styles.title}>
          {t('veskCreated.nothing.title')}
        </Text>
        <Text style={styles.text}>{t('veskCreated.nothing.description')}</Text>
        <GenericButton width={200} content={t('veskCreated.nothing.start')} onPress={startAgain} />
        {children}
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
    gap: calcHeight(16),
    paddingBottom: calcHeight(80),
    paddingHorizontal: calcWidth(24),
  },
  title: {
    marginTop: calcHeight(8),
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s22,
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
