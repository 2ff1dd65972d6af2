import { StyleSheet } from 'react-native';

/** The two widths of the pills that stand under a screen's content. */
export const pillWidths = StyleSheet.create({
  short: { alignSelf: 'center', width: 200, maxWidth: '100%' },
  long: { alignSelf: 'center', width: '100%' },
});
