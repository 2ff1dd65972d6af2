import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones, colors, fontFamilies } from '@/ui/theme/theme';

interface Props {
  count: number;
  color?: string;
  /** The words stand beside the number, not under it. */
  isLine?: boolean;
}

/** How many vesks are chosen or marked. */
export function VeskCount({ count, color, isLine = false }: Props) {
  const { t } = useTranslation();
  return (
    <View aria-live="polite" style={[styles.count, isLine && styles.line]}>
      <Chip bgColor={color}>{count}</Chip>
      <Text numberOfLines={1} style={styles.label}>
        {t('createPlaylistStack.addVesksToPlaylist.vesksSelected', { count })}
      </Text>
    </View>
  );
}

interface ChipProps {
  children: ReactNode;
  bgColor?: string;
}

/** A number in a coloured pill. */
const Chip = ({ children, bgColor = colors.greenChoose }: ChipProps) => (
  <View style={[styles.chip, { backgroundColor: bgColor }]}>
    <Text style={styles.text}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  count: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: calcWidth(34),
    height: calcWidth(26),
    paddingHorizontal: calcWidth(8),
    borderRadius: 18,
  },
  text: { color: colors.black, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s18 },
});
