import X from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { getIsRtl } from '@/core/texts/i18n';
import { IS_IOS } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { FIELD_HEIGHT } from '@/ui/form/fieldLook';
import { calcWidth } from '@/ui/scaling/scaling';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props extends Pick<
  TextInputProps,
  'placeholder' | 'value' | 'onChangeText' | 'selectTextOnFocus'
> {
  onCopyFromClipboard: () => void;
  onCleanUrl: () => void;
  fullWidth?: boolean;
}

/** A field for a link: it offers to paste while it is empty, and to clear it otherwise. */
export function UrlInput({ onCopyFromClipboard, onCleanUrl, fullWidth = false, ...props }: Props) {
  const { t } = useTranslation();
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={[styles.field, fullWidth && styles.fullWidth, isFocused && styles.focused]}>
      <Input
        accessibilityLabel={props.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        inputMode="url"
        placeholderTextColor={tones.secondaryText}
        {...props}
        onBlur={() => setIsFocused(false)}
        onFocus={() => setIsFocused(true)}
        style={styles.input}
      />
      {props.value ? (
        <Touchable
          accessibilityLabel={t('createVeskStack.createVeskIntro.clearLink')}
          onPress={onCleanUrl}
          style={styles.clear}
        >
          <X color={colors.white} size={calcWidth(14)} strokeWidth={2.5} />
        </Touchable>
      ) : (
        <Touchable onPress={onCopyFromClipboard} style={styles.paste}>
          <Text style={styles.pasteText}>{t('createVeskStack.createVeskIntro.paste')}</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: calcWidth(325),
    maxWidth: '100%',
    minHeight: FIELD_HEIGHT,
    paddingEnd: 10,
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: radii.pill,
    backgroundColor: colors.white,
  },
  fullWidth: { width: '100%' },
  focused: { boxShadow: `0px 0px 0px 3px ${colors.lightblue4}` },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    // iOS sets the text too close to the round edge there.
    paddingStart: IS_IOS && getIsRtl() ? calcWidth(20) : 20,
    borderRadius: radii.pill,
  },
  clear: {
    width: calcWidth(24),
    height: calcWidth(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: tones.secondaryText,
  },
  paste: {
    paddingVertical: 6,
    paddingHorizontal: 14,
    borderRadius: radii.pill,
    backgroundColor: colors.lightBlue,
  },
  pasteText: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
  },
});
