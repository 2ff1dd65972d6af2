import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { memo, useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import { FieldError } from './FieldError';
import { EFieldBorder, fieldBorders, fieldLook } from './fieldLook';
import { Label } from './Label';
import { useAutofilled } from './useAutofilled';

interface Field extends Pick<TextInputProps, 'keyboardType' | 'inputMode' | 'secureTextEntry'> {
  password: boolean;
}

/** Capitals and corrections spoil addresses and passwords; password managers need a hint. */
function getTypingHelp({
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

interface Props extends Omit<TextInputProps, 'style' | 'placeholderTextColor'> {
  value: string;
  /** Of the whole field, its error line included. */
  style?: StyleProp<ViewStyle>;
  inputStyles?: StyleProp<TextStyle>;
  label?: string;
  /** What is asked of the value; an error takes its place. */
  hint?: string;
  error?: string;
  /** Hides the text and adds the button that shows it. */
  password?: boolean;
  onEnterPress?: () => void;
}

/** The single-line text field of all forms. */
export const FormTextInput = memo(function FormTextInput({
  value,
  style,
  inputStyles,
  label,
  hint,
  error,
  password = false,
  onEnterPress,
  placeholder,
  ...props
}: Props) {
  const { t } = useTranslation();
  const errorId = useId();
  const [isFocused, setIsFocused] = useState(false);
  const [hadText, setHadText] = useState(Boolean(value));
  const [isTextVisible, setIsTextVisible] = useState(!password);
  const [inputRef, isAutofilled] = useAutofilled();

  const hasText = hadText || Boolean(value) || isAutofilled;
  const isShifted = hasText || isFocused;
  const idleBorder = hasText ? EFieldBorder.active : EFieldBorder.plain;
  const border = isFocused ? EFieldBorder.active : error ? EFieldBorder.error : idleBorder;

  return (
    <View style={[fieldLook.field, props.editable === false && styles.disabled, style]}>
      <View>
        {!!label && <Label label={label} isShifted={isShifted} />}
        <Transition
          states={fieldBorders}
          state={border}
          style={[fieldLook.box, isFocused && fieldLook.focused]}
        >
          <Input
            accessibilityLabel={label}
            testID={props.dataSet?.cy}
            // At rest the label stands where a placeholder would.
            placeholder={!label || isShifted ? placeholder : undefined}
            submitBehavior={isWeb ? 'submit' : 'blurAndSubmit'}
            secureTextEntry={password && !isTextVisible}
            {...getTypingHelp({ password, ...props })}
            {...props}
            {...(error && { 'aria-invalid': true })}
            {...((error || hint) && { 'aria-describedby': errorId })}
            ref={inputRef}
            value={value}
            placeholderTextColor={colors.lightGray5}
            onChangeText={text => {
              setHadText(text !== '');
              props.onChangeText?.(text);
            }}
            onFocus={event => {
              setIsFocused(true);
              props.onFocus?.(event);
            }}
            onBlur={event => {
              setIsFocused(false);
              props.onBlur?.(event);
            }}
            onSubmitEditing={event => {
              props.onSubmitEditing?.(event);
              onEnterPress?.();
            }}
            style={[styles.input, password && styles.withButton, inputStyles]}
          />
          {password && (
            <Touchable
              accessibilityLabel={t(
                isTextVisible ? 'buttons.hidePassword' : 'buttons.showPassword',
              )}
              onPress={() => setIsTextVisible(!isTextVisible)}
              style={styles.showButton}
            >
              {isTextVisible ? <EyeOff {...eye} /> : <Eye {...eye} />}
            </Touchable>
          )}
        </Transition>
      </View>
      {error ? (
        <FieldError id={errorId} error={error} />
      ) : (
        !!hint && (
          <Text id={errorId} style={styles.hint}>
            {hint}
          </Text>
        )
      )}
    </View>
  );
});

const eye = { size: 24, strokeWidth: 1.5, color: colors.text };

const styles = StyleSheet.create({
  disabled: { opacity: 0.5 },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 22 },
  // Begins where the label does.
  hint: {
    paddingTop: 6,
    paddingHorizontal: 25,
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
    lineHeight: fontSizes.s13 * 1.2,
  },
  withButton: { paddingEnd: 52 },
  showButton: {
    position: 'absolute',
    end: 8,
    alignSelf: 'center',
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
  },
});
