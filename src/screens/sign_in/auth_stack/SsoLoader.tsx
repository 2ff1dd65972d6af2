import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { currentFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { cancelSso } from '@/screens/sign_in/single_sign_on/ssoAttempt';
import { inBrowser } from '@/platform/os';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';

/** While a provider's page is open. In a browser that window can get lost behind this one. */
export function SsoLoader() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const currentForm = useSelector(currentFormSelector);

  const cancel = () => {
    cancelSso();
    // Ends the exchange of the answer too.
    dispatch(setCurrentForm(currentForm));
  };

  return (
    <View style={styles.screen}>
      <FullScreenLoader />
      {inBrowser && (
        <View accessibilityLiveRegion="polite" style={styles.way}>
          <Text style={styles.text}>{t('authForm.signingIn')}</Text>
          <GenericButton content={t('common.cancel')} onPress={cancel} look="quiet" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  way: { position: 'absolute', top: '56%', start: 24, end: 24, alignItems: 'center', gap: 20 },
  text: { fontSize: fontSizes.s16, textAlign: 'center' },
});
