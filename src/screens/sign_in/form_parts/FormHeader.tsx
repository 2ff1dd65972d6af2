import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { focusForm } from './focusForm';

interface Props {
  title: string;
  description?: string;
  /** The e-mail address or phone number that a code was sent to. */
  destination?: string;
}

/** Stands on top of every sign-in form, and leads the focus into it. */
export function FormHeader({ title, description, destination }: Props) {
  const heading = useRef<View>(null);
  useEffect(() => focusForm(heading.current), []);
  return (
    <View ref={heading} style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {!!description && <Text style={styles.description}>{description}</Text>}
      {!!destination && <Text style={[styles.description, styles.destination]}>{destination}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 8, marginBottom: calcHeight(20) },
  title: {
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s24,
    lineHeight: fontSizes.s24 * 1.25,
    textAlign: 'center',
  },
  description: {
    color: tones.secondaryText,
    fontSize: fontSizes.s16,
    lineHeight: fontSizes.s16 * 1.4,
    textAlign: 'center',
  },
  // Numbers start with a sign: in a mirrored line it would move to their end.
  destination: { color: colors.text, fontFamily: fontFamilies.GilroyBold, writingDirection: 'ltr' },
});
