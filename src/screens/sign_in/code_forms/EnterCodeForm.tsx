import { useCallback, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import {
  authInProgressSelector,
  isWrongVerificationSelector,
} from '@/data/accounts/auth/authSelectors';
import { setWrongVerificationCode, login, loginWithPhone } from '@/data/accounts/auth/authSlice';
import { AuthError, FormFailure } from '@/screens/sign_in/form_parts/AuthError';
import { Form } from '@/screens/sign_in/form_parts/Form';
import { FormButton } from '@/screens/sign_in/form_parts/FormButton';
import { FormHeader } from '@/screens/sign_in/form_parts/FormHeader';
import { InputBoxes } from '@/ui/form/InputBoxes';
import { calcWidth } from '@/ui/scaling/scaling';
import type { InputRef } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, tones } from '@/ui/theme/theme';
import { EAuthFormType, EAuthFlowType } from '@/data/accounts/auth_form/authFormRecords';
import {
  currentFlowSelector,
  emailFormSelector,
  passwordFormSelector,
  phoneFormSelector,
} from '@/data/accounts/auth_form/authFormSelectors';
import { log } from '@/core/activity/appActivitySlice';
import { createUuid } from '@/platform/random/createUuid';

const WAIT_MS = 60_000;

/**
 * The seconds until another code may be asked for. They go by the clock: timers stand still while
 * the user looks for the code in another app.
 */
function useResendCount() {
  const [end, setEnd] = useState(() => Date.now() + WAIT_MS);
  const [seconds, setSeconds] = useState(WAIT_MS / 1000);
  useEffect(() => {
    const timer = setInterval(() => {
      const left = Math.max(0, Math.ceil((end - Date.now()) / 1000));
      setSeconds(left);
      if (left === 0) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [end]);

  const restart = useCallback(() => {
    setEnd(Date.now() + WAIT_MS);
    setSeconds(WAIT_MS / 1000);
  }, []);
  return { seconds, restart };
}

const CODE_LENGTH = 6;

/** The form has come in by then. */
const FOCUS_AFTER_MS = 150;

interface Props {
  /** The e-mail address or phone number that the code was sent to. */
  destination: string;
  onContinue: (code: string) => void;
  /** Asks for a new code; `onSent` tells that it is on its way. */
  onResend: (onSent: () => void) => void;
}

/** Takes the one-time code; the last digit sends it. */
function EnterCodeForm({ destination, onContinue, onResend }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isLoading = useSelector(authInProgressSelector);
  const isWrong = useSelector(isWrongVerificationSelector);
  const { seconds, restart } = useResendCount();
  const input = useRef<InputRef>(null);
  const [code, setCode] = useState('');
  const isComplete = code.length === CODE_LENGTH;

  const [wasWrong, setWasWrong] = useState(isWrong);
  if (isWrong !== wasWrong) {
    setWasWrong(isWrong);
    if (isWrong) setCode('');
  }
  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), FOCUS_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    if (isWrong) input.current?.focus();
  }, [isWrong]);

  const change = (text: string) => {
    dispatch(setWrongVerificationCode(false));
    if (!/^\d*$/.test(text)) return;
    setCode(text);
    if (text.length === CODE_LENGTH) onContinue(text);
  };

  const resend = () => {
    setCode('');
    input.current?.focus();
    onResend(restart);
  };

  const renderStatus = () => {
    if (isLoading) {
      return (
        <>
          <ActivityIndicator color={colors.primaryBlue} size="large" />
          <Text style={styles.status}>
            {t(isComplete ? 'authForm.enterCodeForm.checking' : 'authForm.enterCodeForm.sending')}
          </Text>
        </>
      );
    }
    // The server was not reached: the same code can be sent again.
    if (isComplete) {
      return <FormButton onPress={() => onContinue(code)} />;
    }
    if (seconds > 0) {
      return (
        <Text style={styles.status}>{t('authentication.verification.resendIn', { seconds })}</Text>
      );
    }
    return <FormButton content={t('authForm.enterCodeForm.getNewCode')} onPress={resend} />;
  };

  return (
    <Form>
      <FormHeader
        title={t('authForm.enterCodeForm.title')}
        description={t('authForm.enterCodeForm.description')}
        destination={destination}
      />
      <InputBoxes
        ref={input}
        cellCount={CODE_LENGTH}
        value={code}
        onChange={change}
        style={styles.code}
        cellStyle={styles.cell}
      />
      <View style={styles.error}>
        <AuthError isVisible={isWrong}>{t('authForm.enterCodeForm.pleaseTryAgain')}</AuthError>
        <FormFailure />
      </View>
      <View style={styles.below}>{renderStatus()}</View>
    </Form>
  );
}

const CELL = calcWidth(45);

/** The code that was mailed. The sign-in call sends and takes it, with the password each time. */
export function EnterEmailCode() {
  const dispatch = useDispatch();
  const email = useSelector(emailFormSelector);
  const password = useSelector(passwordFormSelector);
  const currentFlow = useSelector(currentFlowSelector);
  const username = email.trim();

  const sendCode = (otp: string) => {
    const processId = createUuid();
    const event = 'EnterEmailCode.handleEmailVerificationSubmit';
    dispatch(log({ event, processId, data: { username } }));
    dispatch(login({ username, password, otp, processId }));
  };

  const askForNewCode = (onOtp: () => void) => {
    const processId = createUuid();
    const data = { currentFlow, currentForm: EAuthFormType.ENTER_CODE_EMAIL, username };
    dispatch(log({ event: 'EnterEmailCode.handleResend', processId, data }));
    dispatch(login({ username, password, processId, onOtp }));
  };

  return <EnterCodeForm destination={email} onContinue={sendCode} onResend={askForNewCode} />;
}

/** The code that was sent to a phone number. A sign-up ends with it as well. */
export function EnterPhoneCode() {
  const dispatch = useDispatch();
  const phone = useSelector(phoneFormSelector);
  const currentFlow = useSelector(currentFlowSelector);
  const username = phone.trim();

  const sendCode = (otp: string) => {
    const processId = createUuid();
    dispatch(log({ event: 'EnterPhoneCode.handleContinue', processId, data: { username } }));
    const options = { isSignup: currentFlow === EAuthFlowType.SIGN_UP };
    dispatch(loginWithPhone({ credentials: { username, otp }, options, processId }));
  };

  const askForNewCode = (onOtp: () => void) => {
    const processId = createUuid();
    const data = { currentFlow, currentForm: EAuthFormType.ENTER_CODE_PHONE, username };
    dispatch(log({ event: 'EnterPhoneCode.handleResend', processId, data }));
    dispatch(loginWithPhone({ credentials: { username }, processId, onOtp }));
  };

  return <EnterCodeForm destination={phone} onContinue={sendCode} onResend={askForNewCode} />;
}

const styles = StyleSheet.create({
  code: { alignSelf: 'center', gap: calcWidth(8) },
  cell: { width: CELL, borderColor: tones.line, borderRadius: CELL / 2 },
  // Whatever comes and goes here, nothing jumps.
  error: { minHeight: 56, paddingTop: 12 },
  below: { minHeight: 64, alignItems: 'center', justifyContent: 'center', gap: 8 },
  status: { color: tones.secondaryText, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
