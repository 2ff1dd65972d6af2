import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { logError } from '@/app/core/activity/appActivitySlice';
import { calcHeight } from '../scaling/scaling';
import { Text } from '../text/Text';
import { colors, fontFamilies, fontSizes } from '../theme/theme';
import { useAnnounced } from './useAnnounced';

/** The banner after a failed call. Each one shown leaves an error record. */
export function NetworkErrorToast() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  useEffect(() => void dispatch(logError({ event: 'SomethingWentWrong: show' })), [dispatch]);
  useAnnounced(`${t('networkErrorToast.title')}. ${t('networkErrorToast.description')}`);

  return (
    <View style={styles.ground}>
      <View style={styles.banner}>
        <Text style={styles.title}>{t('networkErrorToast.title')}</Text>
        <Text style={styles.description}>{t('networkErrorToast.description')}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // The banner's colour lets through what lies under it: not the texts of the screen.
  ground: { backgroundColor: colors.white },
  banner: {
    minHeight: calcHeight(152),
    justifyContent: 'center',
    paddingTop: (StatusBar.currentHeight ?? 0) + calcHeight(25),
    paddingBottom: calcHeight(16),
    paddingHorizontal: 24,
    backgroundColor: colors.transparentPink,
  },
  title: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    textAlign: 'center',
  },
  description: {
    marginTop: calcHeight(20),
    color: colors.white,
    fontSize: fontSizes.s16,
    lineHeight: 1.21 * fontSizes.s14,
    textAlign: 'center',
  },
});
