import { useTranslation } from 'react-i18next';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { Tooltip } from '@/ui/tooltip/Tooltip';
import { CopyIcon } from './CopyIcon';
import { useHint } from './useHint';

interface Props {
  code: string;
  /** Confirms the copy. */
  toastText: string;
  style?: StyleProp<ViewStyle>;
}

/** Shows a value and copies it when pressed. */
export function InviteCodeClipboard({ code, toastText, style }: Props) {
  const { t } = useTranslation();
  const hint = useHint();

  const copy = async () => {
    if (!(await setToClipboard(code))) return;
    if (isWeb) toast(toastText);
    else hint.show();
  };

  return (
    <Touchable
      accessibilityLabel={`${t('userInvitation.copy')}: ${code}`}
      onPress={copy}
      style={[styles.box, style]}
    >
      <Text numberOfLines={1} style={styles.code}>
        {code}
      </Text>
      <Tooltip methodsRef={hint.methodsRef} text={toastText} fontSize={fontSizes.s11} withGradient>
        <CopyIcon />
      </Tooltip>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: calcHeight(48),
    paddingHorizontal: calcWidth(14),
    borderWidth: 1,
    borderColor: colors.lightGray34,
    borderRadius: 12,
  },
  code: {
    flex: 1,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s16,
    // Codes and addresses run from left to right in every language.
    writingDirection: 'ltr',
  },
});
