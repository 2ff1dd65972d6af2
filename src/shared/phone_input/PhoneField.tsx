import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useId, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { inBrowser, isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldError } from '@/ui/form/FieldError';
import { EFieldBorder, fieldBorders, fieldLook } from '@/ui/form/fieldLook';
import { Label } from '@/ui/form/Label';
import { calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { colors, tones } from '@/ui/theme/theme';
import { Transition } from '@/ui/widgets/Transition';
import { usePhoneField } from './usePhoneField';

export interface PhoneFieldProps {
  /** International, as this field formats it; or empty. */
  phoneNumber: string;
  onPhoneNumberChange: (phoneNumber: string) => void;
  onValidationChange?: (isValid: boolean) => void;
  onEnterPress?: () => void;
  label?: string;
  error?: string | null;
  style?: StyleProp<ViewStyle>;
}

export function PhoneField({ label, error, style, onEnterPress, ...options }: PhoneFieldProps) {
  const { t } = useTranslation();
  const errorId = useId();
  const [isFocused, setIsFocused] = useState(false);
  const field = usePhoneField(options);
  const { tools, country } = field;
  const name = label ?? t('authForm.phoneNumberForm.phoneNumber');
  const hasNumber = options.phoneNumber.length > LONGEST_DIAL_CODE;
  const filledBorder = hasNumber ? EFieldBorder.active : EFieldBorder.plain;
  const idleBorder = error ? EFieldBorder.error : filledBorder;

  return (
    <View style={[fieldLook.field, style]}>
      <View>
        {!!label && <Label label={label} isShifted />}
        <Transition
          // Phone numbers run from left to right in every language, and the flag stands before them.
          {...(inBrowser && { dir: 'ltr' })}
          states={fieldBorders}
          state={isFocused ? EFieldBorder.active : idleBorder}
          style={[fieldLook.box, phoneBox, isFocused && fieldLook.focused]}
        >
          <Touchable
            accessibilityLabel={t('phoneInput.chooseCountry')}
            accessibilityValue={{ text: country }}
            aria-haspopup="dialog"
            onPress={field.openPicker}
            style={styles.country}
          >
            {tools && country ? (
              <tools.Flag country={country} size={FLAG_SIZE} />
            ) : (
              <View style={styles.noFlag} />
            )}
            <ChevronDown size={14} color={tones.secondaryText} />
          </Touchable>
          <Input
            ref={field.input}
            accessibilityLabel={name}
            value={field.text}
            selection={field.selection}
            onChange={field.change}
            onSelectionChange={field.followCaret}
            onSubmitEditing={onEnterPress}
            submitBehavior={isWeb ? 'submit' : 'blurAndSubmit'}
            keyboardType="phone-pad"
            autoComplete="tel"
            textContentType="telephoneNumber"
            {...(error ? { 'aria-invalid': true, 'aria-describedby': errorId } : undefined)}
            onFocus={() => setIsFocused(true)}
            onBlur={() => setIsFocused(false)}
            style={styles.input}
          />
        </Transition>
      </View>
      {!!error && <FieldError id={errorId} error={error} />}
      {tools && (
        <tools.CountryPicker
          isVisible={field.isPickerOpen}
          selected={country}
          onChoose={field.chooseCountry}
          onClose={field.closePicker}
          onHidden={field.goOnTyping}
        />
      )}
    </View>
  );
}

/** Characters, with its plus. */
const LONGEST_DIAL_CODE = 5;
const FLAG_SIZE = calcWidth(22);
const phoneBox: ViewStyle | undefined = inBrowser ? undefined : { direction: 'ltr' };

const styles = StyleSheet.create({
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginVertical: 10,
    // Within the round end of the field, which would cut the ring of the focus.
    marginStart: 6,
    outlineOffset: -1,
    paddingStart: 8,
    paddingEnd: 8,
    borderEndWidth: 1,
    borderColor: tones.line,
  },
  noFlag: {
    width: FLAG_SIZE,
    height: FLAG_SIZE,
    borderRadius: FLAG_SIZE / 2,
    backgroundColor: colors.lightGray24,
  },
  input: { flex: 1, minWidth: 0, paddingStart: 12, paddingEnd: 22, backgroundColor: colors.white },
});
