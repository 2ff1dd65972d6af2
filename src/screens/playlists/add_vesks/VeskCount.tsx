import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { Chip } from './Chip';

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
        {t('createPlaylistStack.addVesksToPlaylist.vesksSelected')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  count: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { color: tones.secondaryText, fontSize: fontSizes.s13 },
});
