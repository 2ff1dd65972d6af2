import { StyleSheet } from 'react-native';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';

/** What the panels have in common. */
export const panelStyles = StyleSheet.create({
  panel: { paddingHorizontal: 16, paddingBottom: 16 },
  hint: {
    marginTop: 10,
    color: editorTones.quietText,
    fontSize: 12,
    lineHeight: 17,
    textAlign: 'center',
  },
  title: { marginTop: 20, marginBottom: 10, fontFamily: fontFamilies.GilroyMedium, fontSize: 13 },
});
