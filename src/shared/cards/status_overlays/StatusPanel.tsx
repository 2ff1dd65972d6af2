import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  color: string;
  /** At the upper edge of the cover, else at the lower one. */
  isTop?: boolean;
  icon?: ReactNode;
  label?: string;
  /** What to do about it; without `onPress` it only names what a press on the card does. */
  action?: string;
  onPress?: () => void;
  children?: ReactNode;
}

/** A note over the cover. Only its button takes presses, the rest belongs to the card. */
export const StatusPanel = ({ color, isTop, icon, label, action, onPress, children }: Props) => (
  <View style={[styles.panel, isTop ? styles.top : styles.bottom, { backgroundColor: color }]}>
    {icon && (
      <View aria-hidden style={styles.unpressed}>
        {icon}
      </View>
    )}
    {!!label && <Text style={[styles.label, styles.unpressed]}>{label}</Text>}
    {!!action &&
      (onPress ? (
        <Touchable hitSlop={6} onPress={onPress} style={styles.action}>
          <Text style={styles.label}>{action}</Text>
        </Touchable>
      ) : (
        <View style={[styles.action, styles.unpressed]}>
          <Text style={styles.label}>{action}</Text>
        </View>
      ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    start: calcWidth(8),
    end: calcWidth(8),
    alignItems: 'center',
    gap: calcWidth(8),
    borderRadius: 18,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  top: {
    top: calcWidth(8),
    paddingVertical: calcWidth(8),
    paddingHorizontal: calcWidth(16),
  },
  bottom: { bottom: calcWidth(8), padding: calcWidth(12) },
  unpressed: { pointerEvents: 'none' },
  label: {
    color: colors.white,
    fontFamily: fontFamilies.Arimo,
    fontSize: fontSizes.s12,
    textAlign: 'center',
  },
  action: {
    maxWidth: '100%',
    marginTop: calcWidth(4),
    paddingVertical: calcWidth(7),
    paddingHorizontal: calcWidth(14),
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: 18,
  },
});
