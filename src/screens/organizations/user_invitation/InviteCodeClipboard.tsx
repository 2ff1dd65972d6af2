import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path, type SvgProps } from 'react-native-svg';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';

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
      <Tooltip
        disableBackgroundClose
        methodsRef={hint.methodsRef}
        text={toastText}
        fontSize={fontSizes.s11}
        withGradient
      >
        <CopyIcon />
      </Tooltip>
    </Touchable>
  );
}

/** A sheet with a folded corner before another one. */
const CopyIcon = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" {...props} fill={colors.primaryBlue}>
    <Path d="M5 2.5h10.2a1 1 0 1 1 0 2H6v12.2a1 1 0 1 1-2 0V3.5a1 1 0 0 1 1-1Z" />
    <Path
      fillRule="evenodd"
      d="M9.5 6.5H19a1.5 1.5 0 0 1 1.5 1.5v8.6a1 1 0 0 1-.3.7l-4 4a1 1 0 0 1-.7.3h-6A1.5 1.5 0 0 1 8 20.1V8a1.5 1.5 0 0 1 1.5-1.5Zm.5 2v11.1h4.5v-3.1c0-.6.4-1 1-1h3v-7Z"
    />
  </Svg>
);

const SHOWN_MS = 3000;

/** A bubble that goes by itself. */
function useHint() {
  const methodsRef = useRef<TooltipMethods>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const show = () => {
    methodsRef.current?.show();
    // Further presses don't keep it longer.
    timer.current ??= setTimeout(() => {
      timer.current = undefined;
      methodsRef.current?.hide();
    }, SHOWN_MS);
  };
  return { methodsRef, show };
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
