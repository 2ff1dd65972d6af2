import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { setAlertDialog } from '@/platform/alert/showAlert';
import type { AlertContent } from '@/platform/alert/alertType';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { BaseModal } from './BaseModal';

/** What phones show by themselves: a short notice with its buttons. */
export function SystemAlert() {
  const [alert, setAlert] = useState<AlertContent>();
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);

  useEffect(
    () =>
      setAlertDialog(content => {
        setAlert(content);
        setIsVisible(true);
      }),
    [],
  );

  const isOutdated = isVisible ? alert?.isOutdated : undefined;
  useEffect(() => {
    if (!isOutdated) return undefined;
    const timer = setInterval(() => isOutdated() && close(), LOOK_MS);
    return () => clearInterval(timer);
  }, [isOutdated]);

  return (
    <BaseModal
      description={alert?.message}
      isVisible={isVisible}
      onClose={close}
      title={alert?.title}
    >
      <View style={styles.buttons}>
        {alert?.buttons.map(({ text, isDangerous, onPress }, index) => (
          <GenericButton
            key={text}
            look={
              isDangerous
                ? 'dangerous'
                : index === 0 && alert.buttons.length > 1
                  ? 'outlined'
                  : 'filled'
            }
            content={text}
            onPress={() => {
              close();
              onPress?.();
            }}
            width={200}
          />
        ))}
      </View>
    </BaseModal>
  );
}

const LOOK_MS = 300;

const styles = StyleSheet.create({ buttons: { gap: 8 } });
