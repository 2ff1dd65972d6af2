import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

interface Props extends ViewProps {
  Icon: ComponentType<{ size: number; color: string }>;
  /** Something has failed; otherwise it is only good to know. */
  isFailure?: boolean;
  title: string;
  description?: string;
  /** At the end, a button to close it. */
  children?: ReactNode;
}

/** Tells at the top of the screen what is wrong, and leaves what lies beside it in sight. */
export function NoticeCard({ Icon, isFailure, title, description, children, ...props }: Props) {
  return (
    <View style={styles.card} {...props}>
      <View style={[styles.mark, isFailure && styles.failure]}>
        <Icon size={20} color={isFailure ? tones.danger : colors.primaryBlue} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        {!!description && <Text style={styles.description}>{description}</Text>}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    maxWidth: 440,
    marginHorizontal: 12,
    padding: 14,
    borderRadius: radii.card,
    backgroundColor: colors.white,
    ...shadows.floating,
  },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: radii.pill,
    backgroundColor: colors.lightBlue,
  },
  failure: { backgroundColor: tones.dangerGround },
  texts: { flexShrink: 1, gap: 2, paddingEnd: 6 },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
  description: {
    color: tones.secondaryText,
    fontSize: fontSizes.s14,
    lineHeight: 1.35 * fontSizes.s14,
  },
});
