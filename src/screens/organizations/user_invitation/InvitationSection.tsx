import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useEffect, useRef } from 'react';
import Svg, { Path, type SvgProps } from 'react-native-svg';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { isWeb } from '@/platform/os';
import { shareMessage } from '@/platform/share/shareMessage';
import { PillButton } from '@/ui/buttons/PillButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { Touchable } from '@/ui/buttons/Touchable';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';

interface Props {
  title: string;
  description: string;
  /** The bare code or link. */
  value: string;
  copiedText: string;
  /** The whole invitation. */
  message: string;
  buttonText: string;
  isInverted?: boolean;
}

/** One way to invite: a value to copy, and a message to send. */
export function InvitationSection({
  title,
  description,
  value,
  copiedText,
  message,
  buttonText,
  isInverted = false,
}: Props) {
  const { t } = useTranslation();

  const send = async () => {
    const isCopied = isWeb
      ? await setToClipboard(message)
      : (await shareMessage(message, 'org code')) === 'copied';
    if (isCopied) toast(t('drawerNavigator.inviteMessageCopied'));
  };

  return (
    <View style={styles.section}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" aria-level={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>{description}</Text>
      </View>
      <InviteCodeClipboard code={value} toastText={copiedText} />
      <PillButton
        content={buttonText}
        dataSet={{ 'intercom-target': 'invite-btn' }}
        inverted={isInverted}
        onPress={send}
        style={isInverted && styles.outlined}
      />
    </View>
  );
}

interface InviteCodeClipboardProps {
  code: string;
  /** Confirms the copy. */
  toastText: string;
}

/** Shows a value and copies it when pressed. */
function InviteCodeClipboard({ code, toastText }: InviteCodeClipboardProps) {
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
      style={styles.box}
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
  section: { gap: calcHeight(12) },
  texts: { gap: 4 },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
  description: { color: colors.gray19, lineHeight: 1.4 * fontSizes.s14 },
  outlined: { borderWidth: 1, borderColor: colors.primaryBlue },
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
