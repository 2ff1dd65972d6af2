import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { GenericButton, type GenericButtonProps } from '@/ui/buttons/GenericButton';

/** Of the button that sends the e-mail form or the access code. */
export const continueButtonDataSet = { cy: 'continue-button-sign-in' };

/** Sends a sign-in form: "Continue" unless it says something else. */
export function FormButton(props: Omit<GenericButtonProps, 'style'>) {
  const { t } = useTranslation();
  return <GenericButton content={t('common.continue')} style={styles.button} {...props} />;
}

const styles = StyleSheet.create({ button: { width: '100%', height: 48 } });
