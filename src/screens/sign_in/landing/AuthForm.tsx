import Phone from 'lucide-react-native/icons/phone';
import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { currentFlowSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { EmailForm } from '@/screens/sign_in/email_form/EmailForm';
import { Agreement } from '@/screens/sign_in/form_parts/Agreement';
import { AuthError, FormFailure } from '@/screens/sign_in/form_parts/AuthError';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { isOffered } from '@/screens/sign_in/single_sign_on/identityProviders';
import { useAppleAuth } from '@/screens/sign_in/single_sign_on/useAppleAuth';
import { useGoogleAuth } from '@/screens/sign_in/single_sign_on/useGoogleAuth';
import { useMsAuth } from '@/screens/sign_in/single_sign_on/useMsAuth';
import { log } from '@/core/activity/appActivitySlice';
import { AppleLogo } from '@/assets/provider_logos/AppleLogo';
import { GoogleLogo } from '@/assets/provider_logos/GoogleLogo';
import { MicrosoftLogo } from '@/assets/provider_logos/MicrosoftLogo';
import { Text } from '@/ui/text/Text';
import { colors, tones, fontFamilies, fontSizes } from '@/ui/theme/theme';
import {
  errorCodesSelector,
  isAuthErrorSelector,
  isSessionExpiredSelector,
} from '@/data/accounts/auth/authSelectors';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';

/** What to say of the last refused sign-in or sign-up; "" when there is none. */
function useAuthErrorMessage() {
  const { t } = useTranslation();
  const isAuthError = useSelector(isAuthErrorSelector);
  const codes = useSelector(errorCodesSelector);

  if (!isAuthError) return '';
  if (codes.includes('3')) return t('authentication.landing.emailAlreadyTaken');
  if (codes.includes('4')) return t('authForm.forgotPasswordForm.resetPassTooCommon');
  return t('authentication.landing.wrongEmailOrPassword');
}

const { PHONE_NUMBER } = EAuthFormType;

/** All ways to sign in, or to sign up: the flow was chosen on the landing before. */
export function AuthForm() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const currentFlow = useSelector(currentFlowSelector);
  // On its way out it keeps its words.
  const [isExpired] = useState(useSelector(isSessionExpiredSelector));
  const error = useAuthErrorMessage();
  const form = currentFlow === EAuthFlowType.SIGN_IN ? 'signInForm' : 'signUpForm';

  const header = isExpired ? 'signInAgain' : form;

  const openPhoneForm = () => {
    const data = { destination: PHONE_NUMBER, currentFlow, currentForm: form };
    dispatch(log({ event: 'AuthForm.navigateTo', data }));
    dispatch(setCurrentForm(PHONE_NUMBER));
  };

  const phone = <Phone size={24} strokeWidth={1.75} color={colors.text} />;
  const ways = [
    { way: 'withPhone', isThere: true, icon: phone, open: openPhoneForm },
    {
      way: 'withMicrosoft',
      isThere: isOffered.microsoft,
      icon: <MicrosoftLogo />,
      open: useMsAuth(),
    },
    { way: 'withGoogle', isThere: isOffered.google, icon: <GoogleLogo />, open: useGoogleAuth() },
    { way: 'withApple', isThere: isOffered.apple, icon: <AppleLogo />, open: useAppleAuth() },
  ] as const;

  return (
    <View>
      <FormHeader
        title={t(`authForm.${header}.title`)}
        description={t(`authForm.${header}.subtitle`)}
      />
      <AuthError isVisible={error !== ''}>{error}</AuthError>
      <FormFailure />
      <EmailForm />
      <View style={styles.separator}>
        <View style={styles.thinLine} />
        <Text style={styles.or}>{t('authForm.or')}</Text>
        <View style={styles.thinLine} />
      </View>
      {ways.map(
        ({ way, isThere, ...button }) =>
          isThere && <SocialButton key={way} title={t(`authForm.${form}.${way}`)} {...button} />,
      )}
      {!isExpired && <Agreement />}
    </View>
  );
}

interface Props {
  title: string;
  /** 24 by 24. */
  icon: ReactNode;
  open: () => void;
}

/** One of the other ways to sign in. */
const SocialButton = ({ title, icon, open }: Props) => (
  <Touchable accessibilityLabel={title} onPress={open} style={styles.button}>
    <View style={styles.icon}>{icon}</View>
    <Text numberOfLines={2} style={styles.title}>
      {title}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  separator: { flexDirection: 'row', alignItems: 'center', gap: 14, marginVertical: 20 },
  thinLine: { flex: 1, height: 1, backgroundColor: tones.line },
  or: { color: tones.secondaryText },
  button: {
    minWidth: calcWidth(295),
    maxWidth: '100%',
    marginBottom: calcWidth(12),
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: calcWidth(16) + 32,
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: 24,
    backgroundColor: colors.white,
  },
  icon: { position: 'absolute', start: calcWidth(16) },
  title: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    textAlign: 'center',
  },
});
