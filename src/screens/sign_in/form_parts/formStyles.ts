import { StyleSheet } from 'react-native';

/** What the sign-in forms have in common. */
export const formStyles = StyleSheet.create({
  form: { gap: 16 },
  /** Fields have a width of their own elsewhere. */
  field: { width: '100%' },
});
