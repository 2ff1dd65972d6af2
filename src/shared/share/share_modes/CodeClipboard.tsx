import Check from 'lucide-react-native/icons/check';
import Copy from 'lucide-react-native/icons/copy';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

const accessCodeDataSet = { cy: 'access-code' };

const COPIED_MS = 2000;

interface Props {
  code?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Shows the access code; a press copies it, and a check mark says so. */
export function CodeClipboard({ code, disabled, style }: Props) {
  const { t } = useTranslation();
  const [isCopied, setIsCopied] = useState(false);
  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(() => setIsCopied(false), COPIED_MS);
    return () => clearTimeout(timer);
  }, [isCopied]);

  const isOff = disabled || !code;
  const color = isOff ? colors.gray20 : colors.primaryBlue;
  const Icon = isCopied ? Check : Copy;
  return (
    <Touchable
      accessibilityLabel={isCopied ? t('share.codeCopied') : t('share.copyCode')}
      aria-live="polite"
      dataSet={accessCodeDataSet}
      disabled={isOff}
      onPress={async () => setIsCopied(await setToClipboard(code!))}
      style={[styles.box, isOff && styles.off, style]}
    >
      <Text numberOfLines={1} style={[styles.code, isOff && styles.pale]}>
        {code}
      </Text>
      <View style={[styles.rule, { borderColor: color }]} />
      <Icon size={calcWidth(20)} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 12,
    minWidth: calcWidth(180),
    height: 44,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: colors.primaryBlue,
    borderRadius: radii.small,
    backgroundColor: colors.white,
  },
  off: { borderColor: tones.line, backgroundColor: 'transparent' },
  code: {
    flex: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    letterSpacing: 1,
  },
  pale: { color: colors.gray20 },
  rule: { height: 22, borderStartWidth: 1, borderStyle: 'dashed' },
});
