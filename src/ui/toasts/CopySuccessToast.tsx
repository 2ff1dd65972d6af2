import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { isWeb } from '@/platform/os';
import { calcWidth, deviceWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { OpenButton } from './OpenButton';
import type { ToastProps } from './toastList';
import { TooltipContentContainer } from './TooltipContentContainer';
import { useAnnounced } from './useAnnounced';

export function CopySuccessToast({ veskName, workspaceName, open }: ToastProps['copySuccess']) {
  const { t } = useTranslation();
  const name = veskName || t('feedCards.untitled');
  const text = workspaceName
    ? t('copySuccessToast.titleCloneToWorkspace', { veskName: name, workspaceName })
    : t('copySuccessToast.title', { veskName: name });
  useAnnounced(text);
  return (
    <TooltipContentContainer withGradient style={styles.box}>
      <Text style={styles.text}>{text}</Text>
      {open && <OpenButton open={open} />}
    </TooltipContentContainer>
  );
}

const TEXT_WIDTH = isWeb ? calcWidth(320) : deviceWidth - calcWidth(60);

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: deviceWidth - calcWidth(48),
    // On a wide screen a box around the text, not a bar across the window.
    maxWidth: isWeb ? TEXT_WIDTH + 48 : undefined,
    paddingVertical: 14,
    ...shadows.floating,
  },
  text: {
    maxWidth: TEXT_WIDTH,
    color: colors.white,
    fontSize: fontSizes.s16,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
});
