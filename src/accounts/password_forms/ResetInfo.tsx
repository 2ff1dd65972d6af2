import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { emailFormSelector } from '@/accounts/auth_form/authFormSelectors';
import { FormHeader } from '@/accounts/form_parts/FormHeader';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';

/** After the request for a new password: the way on is in the mail. */
export function ResetInfo() {
  const { t } = useTranslation();
  const email = useSelector(emailFormSelector);
  return (
    <>
      <FormHeader title={t('authForm.forgotPasswordForm.resetPassword')} destination={email} />
      <Text style={styles.info}>{t('authForm.forgotPasswordForm.resetPasswordInfo')}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  info: {
    color: colors.darkGray2,
    fontSize: fontSizes.s16,
    lineHeight: fontSizes.s16 * 1.5,
    textAlign: 'center',
  },
});
