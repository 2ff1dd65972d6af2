import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { isWeb } from '@/platform/os';
import { shareMessage } from '@/platform/share/shareMessage';
import { PillButton } from '@/ui/buttons/PillButton';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { InviteCodeClipboard } from './InviteCodeClipboard';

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

const styles = StyleSheet.create({
  section: { gap: calcHeight(12) },
  texts: { gap: 4 },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
  description: { color: colors.gray19, lineHeight: 1.4 * fontSizes.s14 },
  outlined: { borderWidth: 1, borderColor: colors.primaryBlue },
});
