import type { Action } from '@reduxjs/toolkit';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { isWeb } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth, deviceWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { endToast, type ToastProps } from './toastList';
import { TooltipContentContainer } from './TooltipContentContainer';
import { useAnnounced } from './useAnnounced';

export function CopySuccessToast({ veskName, workspaceName, open }: ToastProps['copySuccess']) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const name = veskName || t('feedCards.untitled');
  const text = workspaceName
    ? t('copySuccessToast.titleCloneToWorkspace', { veskName: name, workspaceName })
    : t('copySuccessToast.title', { veskName: name });
  useAnnounced(text);
  const take = (offer: Action) => {
    dispatch(offer);
    endToast(offer);
  };
  return (
    <TooltipContentContainer withGradient style={styles.box}>
      <Text style={styles.text}>{text}</Text>
      {open && (
        <Touchable isSingle onPress={() => take(open)} style={styles.button}>
          <Text style={styles.open}>{t('buttons.open')}</Text>
        </Touchable>
      )}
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
  button: { marginBottom: -8, paddingVertical: 8, paddingHorizontal: 20 },
  open: { color: colors.white, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
});
