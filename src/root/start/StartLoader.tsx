import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { authFailureSelector, isRestoreDelayedSelector } from '@/data/accounts/auth/authSelectors';
import { initAuthRequest, logout } from '@/data/accounts/auth/authSlice';
import { loadConfig } from '@/core/activity/appActivitySlice';
import { translationsAreInitializedSelector } from '@/core/activity/appActivitySelectors';
import { hideSplash } from '@/platform/splash/hideSplash';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { startTexts } from './startTexts';

/** A start that takes longer than this says so, ms. */
const PATIENCE = 6000;

/** Stands behind the splash; after a while it says who keeps it waiting. */
export function StartLoader() {
  const dispatch = useDispatch();
  const hasTexts = useSelector(translationsAreInitializedSelector);
  const isRestoreDelayed = useSelector(isRestoreDelayedSelector);
  const failure = useSelector(authFailureSelector);
  const [isLate, setLate] = useState(false);
  const isStuck = isLate && (!hasTexts || isRestoreDelayed);

  useEffect(() => {
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (isStuck) hideSplash();
  }, [isStuck]);

  if (!isStuck) return <FullScreenLoader />;
  const texts = startTexts();
  const isServerDown = isRestoreDelayed && failure === 'server';
  const tryAgain = () => dispatch(hasTexts ? initAuthRequest('') : loadConfig());
  return (
    <View accessibilityLiveRegion="polite" style={styles.notice} testID="start-notice">
      <Text accessibilityRole="header" style={styles.title}>
        {texts.title}
      </Text>
      <Text style={styles.description}>
        {isServerDown ? texts.serverFailure : texts.description}
      </Text>
      <GenericButton content={texts.tryAgain} width={200} onPress={tryAgain} />
      {isRestoreDelayed && (
        <GenericButton
          content={texts.logOut}
          width={200}
          backgroundColor={colors.white}
          borderColor={tones.line}
          color={colors.text}
          onPress={() => dispatch(logout())}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
    backgroundColor: colors.white,
  },
  title: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s20, textAlign: 'center' },
  description: {
    maxWidth: 320,
    marginBottom: 12,
    color: colors.darkGray2,
    fontSize: fontSizes.s16,
    lineHeight: 24,
    textAlign: 'center',
  },
});
