import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { accessCodeSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setAccessCode, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { continueButtonDataSet, FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { applyExternalAction, setExternalAction } from '@/core/activity/appActivitySlice';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { colors } from '@/ui/theme/theme';

const accessCodeDataSet = { cy: 'access-code' };

/**
 * Comes before the sign-up. The code waits as a pending action, which joins its organization once
 * the new user is signed in.
 */
export function AccessCodeForm() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const code = useSelector(accessCodeSelector);
  const [error, setError] = useState<string>();

  const change = (text: string) => {
    dispatch(setAccessCode(text));
    setError(undefined);
  };

  const submit = () => {
    if (code) {
      setError(undefined);
      dispatch(applyExternalAction({ action: 'joinOrganization', code }));
      dispatch(setCurrentForm(EAuthFormType.AUTH));
    } else {
      dispatch(setExternalAction(null));
      setError(t('authForm.accessCodeForm.emptyCode'));
    }
  };

  const goOnWithoutCode = () => {
    dispatch(setAccessCode(''));
    dispatch(setExternalAction(null));
    dispatch(setCurrentForm(EAuthFormType.AUTH));
  };

  return (
    <Form style={formStyles.form}>
      <FormHeader
        title={t('authForm.accessCodeForm.title')}
        description={t('authForm.accessCodeForm.description')}
      />
      <FormTextInput
        value={code}
        onChangeText={change}
        onEnterPress={submit}
        label={t('authForm.accessCodeForm.accessCode')}
        error={error}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        dataSet={accessCodeDataSet}
        style={formStyles.field}
      />
      <FormButton onPress={submit} dataSet={continueButtonDataSet} />
      <FormButton
        backgroundColor={colors.white}
        borderColor={colors.primaryBlue}
        color={colors.primaryBlue}
        content={t('authForm.accessCodeForm.withoutCode')}
        onPress={goOnWithoutCode}
      />
    </Form>
  );
}
