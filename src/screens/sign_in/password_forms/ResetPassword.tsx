import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { TFunction } from 'i18next';
import type { TextKey } from '@/core/texts/textKey';
import {
  isAuthenticatedSelector,
  isResetPasswordInProgressSelector,
  resetPasswordErrorSelector,
} from '@/data/accounts/auth/authSelectors';
import {
  resetAuthErrors,
  setNewPassword,
  setNewPasswordError,
} from '@/data/accounts/auth/authSlice';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { recoveryTokenSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { resetAuthForm, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { isValidPasswordMessage } from '@/data/accounts/auth_form/isValidPasswordMessage';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormFailure } from '@/screens/sign_in/form_parts/AuthError';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { log } from '@/core/activity/appActivitySlice';
import { createUuid } from '@/platform/random/createUuid';
import { TextButton } from '@/screens/sign_in/form_parts/TextButton';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { toast } from '@/ui/toasts/toast';
import { translatePasswordMessage } from '@/screens/sign_in/form_parts/translatePasswordMessage';

const EXPIRED = 'auth.reset_pass_expired';

const refusals: Record<string, TextKey> = {
  [EXPIRED]: 'authForm.forgotPasswordForm.resetPassExpired',
  'auth.reset_pass_too_common': 'authForm.forgotPasswordForm.resetPassTooCommon',
};

/** What stands under the new password: the rule that it breaks, or a refusal of the server. */
function describeResetError(error: string | null, password: string, t: TFunction) {
  if (!error) return undefined;
  if (error === isValidPasswordMessage(password)) return translatePasswordMessage(error, t);
  return t(Object.hasOwn(refusals, error) ? refusals[error] : 'common.somethingWentWrong');
}

const { AUTH: destination, FORGOT_PASSWORD_EMAIL } = EAuthFormType;

/** Takes the new password of whoever came by the mailed link. */
export function ResetPassword() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const token = useSelector(recoveryTokenSelector) ?? '';
  const isLoading = useSelector(isResetPasswordInProgressSelector);
  const error = useSelector(resetPasswordErrorSelector);
  const isSignedIn = useSelector(isAuthenticatedSelector);
  const [password, setPassword] = useState('');

  const change = (text: string) => {
    setPassword(text);
    dispatch(resetAuthErrors());
    dispatch(setNewPasswordError(null));
  };

  const submit = () => {
    if (isLoading) return;
    const message = isValidPasswordMessage(password);
    if (message) {
      dispatch(setNewPasswordError(message));
      return;
    }
    const processId = createUuid();
    dispatch(log({ event: 'ResetPassword.handleContinue', processId }));
    // The workflow ends without this when the form has been left.
    const callback = () => {
      dispatch(log({ event: 'ResetPassword.setNewPassword.callback', processId }));
      toast(t('authForm.forgotPasswordForm.passwordChanged'));
      if (isSignedIn) {
        dispatch(resetAuthForm());
        return;
      }
      dispatch(log({ event: 'ResetPassword.navigateTo', data: { destination } }));
      dispatch(setCurrentForm(destination));
    };
    dispatch(setNewPassword({ token, password, callback }));
  };

  return (
    <Form style={formStyles.form}>
      <FormHeader
        title={t('authForm.forgotPasswordForm.resetPassword')}
        description={t('authForm.forgotPasswordForm.typeNewPassword')}
      />
      <View>
        <FormFailure />
        <FormTextInput
          password
          value={password}
          onChangeText={change}
          onEnterPress={submit}
          label={t('authForm.forgotPasswordForm.passwordInputLabel')}
          error={describeResetError(error, password, t)}
          autoComplete="new-password"
          style={formStyles.field}
        />
      </View>
      <FormButton onPress={submit} isLoading={isLoading} />
      {error === EXPIRED && !isSignedIn && (
        <TextButton
          title={t('authForm.forgotPasswordForm.getNewLink')}
          onPress={() => dispatch(setCurrentForm(FORGOT_PASSWORD_EMAIL))}
        />
      )}
    </Form>
  );
}
