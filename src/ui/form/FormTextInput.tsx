import Eye from 'lucide-react-native/icons/eye';
import EyeOff from 'lucide-react-native/icons/eye-off';
import { memo, useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { isWeb } from '@/platform/os';
import { Touchable } from '../buttons/Touchable';
import { calcWidth } from '../scaling/scaling';
import { Input } from '../text/Input';
import { colors } from '../theme/theme';
import { Transition } from '../widgets/Transition';
import { FieldError } from './FieldError';
import { FIELD_HEIGHT } from './fieldSize';
import { getTypingHelp } from './getTypingHelp';
import { Label } from './Label';
import { useAutofilled } from './useAutofilled';

interface Props extends Omit<TextInputProps, 'style' | 'placeholderTextColor'> {
  value: string;
  /** Of the whole field, its error line included. */
  style?: StyleProp<ViewStyle>;
  inputStyles?: StyleProp<TextStyle>;
  label?: string;
  error?: string;
  /** Hides the text and adds the button that shows it. */
  password?: boolean;
  onEnterPress?: () => void;
}

const EBorder = { plain: 0, active: 1, error: 2 } as const;

/** The single-line text field of all forms. */
export const FormTextInput = memo(function FormTextInput({
  value,
  style,
  inputStyles,
  label,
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
  const idleBorder = hasText ? EBorder.active : EBorder.plain;
  const border = isFocused ? EBorder.active : error ? EBorder.error : idleBorder;

  return (
    <View style={[styles.field, props.editable === false && styles.disabled, style]}>
      <View>
        {!!label && <Label label={label} isShifted={isShifted} />}
        <Transition
          states={borders}
          state={border}
          style={[styles.box, isFocused && styles.focusedBox]}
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
            {...(error ? { 'aria-invalid': true, 'aria-describedby': errorId } : undefined)}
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
              hitSlop={8}
              onPress={() => setIsTextVisible(!isTextVisible)}
              style={styles.showButton}
            >
              {isTextVisible ? <EyeOff {...eye} /> : <Eye {...eye} />}
            </Touchable>
          )}
        </Transition>
      </View>
      {!!error && <FieldError id={errorId} error={error} />}
    </View>
  );
});

const eye = { size: 24, strokeWidth: 1.5, color: colors.text };

const borders = [
  { borderColor: colors.lightGray34 },
  { borderColor: colors.primaryBlue },
  { borderColor: colors.pinkError },
];

const styles = StyleSheet.create({
  field: { width: calcWidth(297), maxWidth: '100%' },
  disabled: { opacity: 0.5 },
  box: {
    flexDirection: 'row',
    minHeight: FIELD_HEIGHT,
    borderWidth: 1,
    borderRadius: 29.5,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  focusedBox: { boxShadow: `0px 0px 0px 3px ${colors.lightblue4}` },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 22, backgroundColor: colors.white },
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
