import { Alert } from 'react-native';
import type { ShowAlert } from './alertType';

/** The system's own dialog. */
export const showAlert: ShowAlert = ({ title, message, buttons }) =>
  Alert.alert(
    title,
    message,
    buttons.map(({ isDangerous, ...button }) => ({
      ...button,
      style: isDangerous ? 'destructive' : undefined,
    })),
  );

/** Phones need none. */
export const setAlertDialog = (_show: ShowAlert) => () => {};
