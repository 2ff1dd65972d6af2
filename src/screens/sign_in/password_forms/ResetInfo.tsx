import Mail from 'lucide-react-native/icons/mail';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { emailFormSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';

/** After the request for a new password: the way on is in the mail. */
export function ResetInfo() {
  const { t } = useTranslation();
  const email = useSelector(emailFormSelector);
  return (
    <>
      <View aria-hidden style={styles.picture}>
        <Mail size={32} strokeWidth={1.5} color={colors.primaryBlue} />
      </View>
      <FormHeader title={t('authForm.forgotPasswordForm.resetPassword')} destination={email} />
      <Text style={styles.info}>{t('authForm.forgotPasswordForm.resetPasswordInfo')}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 72,
    marginBottom: 20,
    borderRadius: 36,
    backgroundColor: colors.lightBlue,
  },
  info: {
    color: tones.secondaryText,
    fontSize: fontSizes.s16,
    lineHeight: fontSizes.s16 * 1.5,
    textAlign: 'center',
  },
});
