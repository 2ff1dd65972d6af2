/*
 * Shows a notice over the app while there is no connection, and logs the changes. An effect
 * compares the present state with the one seen last, which a ref keeps because a change to it
 * needs no new render.
 */
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { log } from '@/app/core/activity/appActivitySlice';
import { useNetworkState } from '@/platform/network/useNetworkState';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { ConnectionBand } from './ConnectionBand';

/** Covers the app until the connection is back. */
export function ConnectionLostModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const { isConnected } = useNetworkState();
  // Null until the effect has run once, so a start with a connection logs no loss.
  const lastSeen = useRef<boolean | null>(null);

  useEffect(() => {
    // Online, offline, online logs is_connected, then nothing, then not_connected followed by
    // is_connected.
    if (isConnected) {
      // A loss can only be reported once it is over.
      if (lastSeen.current === false)
        dispatch(log({ event: 'internet_connection', state: 'not_connected' }));
      dispatch(log({ event: 'internet_connection', state: 'is_connected' }));
    }
    // Must come after the comparison above, which would otherwise see the new state in place of
    // the former.
    lastSeen.current = isConnected;
  }, [dispatch, isConnected]);

  if (isConnected) return null;
  return (
    <Modal
      isVisible
      backdropOpacity={0.3}
      animationIn="fadeIn"
      animationOut="fadeOut"
      style={styles.modal}
      accessibilityLabel={t('connectionLostModal.title')}
    >
      <ConnectionBand
        title={t('connectionLostModal.title')}
        style={{ minHeight: calcHeight(152), paddingTop: insets.top }}
      >
        <Text style={styles.description}>{t('connectionLostModal.description')}</Text>
      </ConnectionBand>
    </Modal>
  );
}

const styles = StyleSheet.create({
  modal: { justifyContent: 'flex-start' },
  description: { color: colors.white, fontSize: fontSizes.s14, textAlign: 'center' },
});
