import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

import { Drawing } from './Drawing';

interface Props {
  icons: readonly LucideIcon[];
  /** After the icons. */
  text?: string;
  /** There the marks are white on a dark ground, else black. */
  onPicture: boolean;
}

/** Says in the corner of a cover what the card stands for. */
export function CoverMarks({ icons, text, onPicture }: Props) {
  if (!icons.length) return null;
  const color = onPicture ? colors.white : colors.black;
  return (
    <View aria-hidden style={[styles.marks, onPicture && styles.onPicture]}>
      {icons.map((Icon, index) => (
        <Drawing key={index} name={`${Icon.displayName} ${color}`}>
          <Icon color={color} size={calcWidth(18)} />
        </Drawing>
      ))}
      {!!text && <Text style={[styles.text, { color }]}>{text}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  marks: {
    position: 'absolute',
    bottom: calcWidth(8),
    start: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    padding: 5,
    borderRadius: 14,
    pointerEvents: 'none',
  },
  onPicture: { backgroundColor: colors.transparentBlack2 },
  text: { marginEnd: 4, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s12 },
});
