import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from './editorTones';

/** A name and what it is set by, in one line. */
export const Field = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.field}>
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {children}
  </View>
);

/** What belongs together among the settings. */
export const Section = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View role="group" aria-label={title} style={styles.section}>
    {title !== undefined && (
      <Text accessibilityRole="header" aria-level={2} style={styles.title}>
        {title}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 30,
  },
  name: { flexShrink: 1, color: editorTones.quietText, fontSize: 12 },
  section: {
    gap: 8,
    paddingVertical: 14,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: editorTones.line,
  },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: 13 },
});
