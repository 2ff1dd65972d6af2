import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { EAuthFormType } from '@/accounts/auth_form/authFormRecords';
import { accessCodeSelector } from '@/accounts/auth_form/authFormSelectors';
import { setAccessCode, setCurrentForm } from '@/accounts/auth_form/authFormSlice';
import { continueButtonDataSet } from '@/accounts/form_parts/continueButtonDataSet';
import { Form } from '@/accounts/form_parts/Form';
import { FormHeader } from '@/accounts/form_parts/FormHeader';
import { applyExternalAction, setExternalAction } from '@/app/core/activity/appActivitySlice';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { accessCodeDataSet } from './accessCodeDataSet';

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
    <Form style={styles.form}>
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
        style={styles.wide}
      />
      <GenericButton
        content={t('common.continue')}
        onPress={submit}
        dataSet={continueButtonDataSet}
        style={styles.button}
      />
      <Touchable hitSlop={8} onPress={goOnWithoutCode} style={styles.without}>
        <Text style={styles.withoutText}>{t('authForm.accessCodeForm.withoutCode')}</Text>
      </Touchable>
    </Form>
  );
}

const styles = StyleSheet.create({
  form: { gap: 16 },
  wide: { width: '100%' },
  button: { width: '100%', height: 48 },
  without: { alignSelf: 'center', paddingVertical: 4 },
  withoutText: { color: colors.gray19, textDecorationLine: 'underline' },
});
