import type { TextInputProps } from 'react-native';

interface Field extends Pick<TextInputProps, 'keyboardType' | 'inputMode' | 'secureTextEntry'> {
  password: boolean;
}

/** Capitals and corrections spoil addresses and passwords; password managers need a hint. */
export function getTypingHelp({
  password,
  secureTextEntry,
  keyboardType,
  inputMode,
}: Field): TextInputProps {
  const isEmail = keyboardType === 'email-address' || inputMode === 'email';
  if (!isEmail && !password && !secureTextEntry) return {};
  return {
    autoCapitalize: 'none',
    autoCorrect: false,
    ...(isEmail && { autoComplete: 'email' }),
    ...(password && { autoComplete: 'current-password' }),
  };
}
