import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import Check from 'lucide-react-native/icons/check';
import {
  authInProgressSelector,
  errorCodesSelector,
  isPhoneMissingSelector,
  isSessionExpiredSelector,
} from '@/data/accounts/auth/authSelectors';
import { Agreement } from '@/screens/sign_in/form_parts/Agreement';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormFailure } from '@/screens/sign_in/form_parts/AuthError';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { formStyles } from '@/screens/sign_in/form_parts/formStyles';
import { PhoneNumberInput } from '@/shared/phone_input/PhoneNumberInput';
import { log } from '@/core/activity/appActivitySlice';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props {
  phone: string;
  onPhoneChange: (phone: string) => void;
  isSignup: boolean;
  onContinue: () => void;
}

/** Asks for the number that a code will be sent to. */
export function PhoneNumberForm({ phone, onPhoneChange, isSignup, onContinue }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isLoading = useSelector(authInProgressSelector);
  const errorCodes = useSelector(errorCodesSelector);
  const isPhoneMissing = useSelector(isPhoneMissingSelector);
  // On its way out it keeps its words.
  const [isExpired] = useState(useSelector(isSessionExpiredSelector));
  const [isRefused, setIsRefused] = useState(false);
  const [isValid, setIsValid] = useState(true);
  const [agreesToSms, setAgreesToSms] = useState(false);

  const getError = () => {
    if (isRefused) return t('authForm.phoneNumberForm.phoneNotValid');
    if (errorCodes.includes('1')) return t('authentication.landing.errorUserTaken');
    if (errorCodes.includes('2')) return t('authentication.landing.errorInvalidNumber');
    return isPhoneMissing ? t('authentication.landing.phoneNumberNotExists') : undefined;
  };

  const change = (text: string) => {
    setIsRefused(false);
    onPhoneChange(text);
  };

  const submit = () => {
    if (isLoading) return;
    dispatch(
      log({ event: 'PhoneNumberForm.handleContinue', data: { errorCodes, phone, isValid } }),
    );
    if (isValid) onContinue();
    else setIsRefused(true);
  };

  const description = t('authForm.phoneNumberForm.description');
  return (
    <Form style={formStyles.form}>
      <FormHeader
        title={t(isExpired ? 'authForm.signInAgain.title' : 'authForm.phoneNumberForm.title')}
        description={
          isExpired ? `${t('authForm.signInAgain.subtitle')}\n${description}` : description
        }
      />
      <View>
        <FormFailure />
        <PhoneNumberInput
          isEditMode
          phoneNumber={phone}
          onPhoneNumberChange={change}
          onValidationChange={setIsValid}
          onEnterPress={submit}
          label={t('authForm.phoneNumberForm.phoneNumber')}
          error={getError()}
          style={formStyles.field}
        />
      </View>
      {isSignup && (
        <Checkbox
          isChecked={agreesToSms}
          onChange={setAgreesToSms}
          label={t('authForm.phoneNumberForm.agreementToReceiveSms')}
        />
      )}
      <FormButton onPress={submit} isLoading={isLoading} />
      <Agreement />
    </Form>
  );
}

interface CheckboxProps extends Omit<TouchableProps, 'children'> {
  isChecked: boolean;
  onChange: (isChecked: boolean) => void;
  label: string;
}

/** A box to tick; its line of text ticks it too. */
function Checkbox({ isChecked, onChange, label, style, ...props }: CheckboxProps) {
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isChecked}
      onPress={() => onChange(!isChecked)}
      style={[styles.line, style]}
      {...props}
    >
      <View style={[styles.box, isChecked && styles.checked]}>
        {isChecked && <Check size={14} strokeWidth={3} color={colors.white} />}
      </View>
      <Text style={styles.label}>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 10, paddingVertical: 4, borderRadius: radii.small },
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.lightGray2,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  checked: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  label: { flex: 1, color: tones.secondaryText, lineHeight: fontSizes.s14 * 1.45 },
});
