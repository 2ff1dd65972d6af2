import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { type ComponentType, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import type { Action } from '@reduxjs/toolkit';
import { failureText } from '@/core/errors/failureOf';
import { logError } from '@/core/activity/appActivitySlice';
import { navigationRef } from '@/core/navigation/navigate';
import { inBrowser, isWeb } from '@/platform/os';
import { presentedModals } from '@/ui/modal/presentedModals';
import { shadows } from '@/ui/shadow/createShadow';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { calcWidth, deviceWidth } from '@/ui/scaling/scaling';
import { Touchable } from '@/ui/buttons/Touchable';
import { leaveWithScreen, toasts, type ToastKind, type ToastProps, endToast } from './toastList';
import { ToastMotion } from './ToastMotion';
import { NoticeCard } from './NoticeCard';
import { useAnnounced } from './useAnnounced';
import { TooltipContentContainer } from './TooltipContentContainer';

function Notice({ text, open }: ToastProps['notice']) {
  useAnnounced(text);
  return (
    <View style={styles.box}>
      <Text style={styles.text}>{text}</Text>
      {open && <OpenButton open={open} />}
    </View>
  );
}

/** The notice after a failed call. Each one shown leaves an error record. */
function NetworkErrorToast({ failure = 'unknown', ...props }: ToastProps['networkError']) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const title = props.title ?? t('networkErrorToast.title');
  const description = t(failureText(failure));
  useEffect(() => void dispatch(logError({ event: 'SomethingWentWrong: show' })), [dispatch]);
  useAnnounced(`${title}. ${description}`);
  return <NoticeCard isFailure Icon={TriangleAlert} title={title} description={description} />;
}

/** What draws each kind of toast. */
const toastConfig: { [Kind in ToastKind]: ComponentType<ToastProps[Kind]> } = {
  networkError: NetworkErrorToast,
  copySuccess: CopySuccessToast,
  notice: Notice,
};

/**
 * Draws the toasts. Stands after the host of the modals, so above them, and from the start: screen
 * readers read what changes in a region they know.
 */
export function ToastHost() {
  const shown = toasts.use();
  const insets = useSafeAreaInsets();
  const width = useContentWidth();
  useEffect(() => navigationRef.addListener('state', leaveWithScreen), []);
  // Dialogs have titles, too.
  const dialog = presentedModals.use().at(-1)?.id;
  useEffect(() => {
    if (dialog !== undefined) leaveWithScreen();
  }, [dialog]);

  return (
    <View
      accessibilityLiveRegion="polite"
      aria-live="polite"
      pointerEvents="box-none"
      style={[styles.host, { top: insets.top + 12, width }]}
      testID="toasts"
    >
      {shown.map(({ id, kind, props, isLeaving }) => {
        const Toast = toastConfig[kind] as ComponentType<object>;
        return (
          <ToastMotion key={id} isLeaving={isLeaving}>
            <View pointerEvents={'open' in props && props.open ? 'box-none' : 'none'}>
              <Toast {...props} />
            </View>
          </ToastMotion>
        );
      })}
    </View>
  );
}

function CopySuccessToast({ veskName, workspaceName, open }: ToastProps['copySuccess']) {
  const { t } = useTranslation();
  const name = veskName || t('feedCards.untitled');
  const text = workspaceName
    ? t('copySuccessToast.titleCloneToWorkspace', { veskName: name, workspaceName })
    : t('copySuccessToast.title', { veskName: name });
  useAnnounced(text);
  return (
    <TooltipContentContainer withGradient style={styles.copyBox}>
      <Text style={styles.copyText}>{text}</Text>
      {open && <OpenButton open={open} />}
    </TooltipContentContainer>
  );
}

const TEXT_WIDTH = isWeb ? calcWidth(320) : deviceWidth - calcWidth(60);

/** Of a toast that offers something. */
function OpenButton({ open }: { open: Action }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const take = () => {
    dispatch(open);
    endToast(open);
  };
  return (
    <Touchable isSingle onPress={take} style={styles.openButton}>
      <Text style={styles.open}>{t('buttons.open')}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // In the middle of the screens, beside the web app's column.
  host: { position: inBrowser ? ('fixed' as 'absolute') : 'absolute', end: 0, gap: 8 },
  box: {
    alignSelf: 'center',
    maxWidth: 420,
    marginHorizontal: 24,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: radii.sheet,
    backgroundColor: colors.darkPrimary,
    ...shadows.floating,
  },
  text: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s15,
    lineHeight: 1.35 * fontSizes.s15,
    textAlign: 'center',
  },
  copyBox: {
    alignSelf: 'center',
    width: deviceWidth - calcWidth(48),
    // On a wide screen a box around the text, not a bar across the window.
    maxWidth: isWeb ? TEXT_WIDTH + 48 : undefined,
    paddingVertical: 14,
    ...shadows.floating,
  },
  copyText: {
    maxWidth: TEXT_WIDTH,
    color: colors.white,
    fontSize: fontSizes.s16,
    lineHeight: 1.4 * fontSizes.s16,
    textAlign: 'center',
  },
  openButton: { alignSelf: 'center', marginBottom: -8, paddingVertical: 8, paddingHorizontal: 20 },
  open: { color: colors.white, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
});
