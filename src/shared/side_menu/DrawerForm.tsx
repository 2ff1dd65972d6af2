import { StyleSheet, View, type ViewProps } from 'react-native';
import { isWeb } from '@/platform/os';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { DRAWER_FORM_WIDTH } from '@/ui/scaling/scaling';

/** The column that the forms in the panels share. */
export function DrawerForm({ style, ...props }: ViewProps) {
  return (
    <KeyboardAwareView contentContainerStyle={styles.content}>
      <View style={[styles.form, style]} {...props} />
    </KeyboardAwareView>
  );
}

const styles = StyleSheet.create({
  // Phones take the space from the width of the form.
  content: { alignItems: 'center', paddingHorizontal: isWeb ? 24 : 0 },
  form: { flexGrow: 1, width: DRAWER_FORM_WIDTH, maxWidth: '100%' },
});
