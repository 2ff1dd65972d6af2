import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { Switch } from './Switch';

interface Props {
  isSelected: boolean;
  onTogglePress: (isOn: boolean) => void;
  settingText: string;
  isLast?: boolean;
}

/** A line of a settings list. */
export function SettingItem({ isSelected, onTogglePress, settingText, isLast }: Props) {
  return (
    <View style={[styles.row, !isLast && styles.separated]}>
      <Text style={styles.text}>{settingText}</Text>
      <Switch isOn={isSelected} onToggle={onTogglePress} label={settingText} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: calcWidth(16),
    minHeight: calcHeight(52),
    marginHorizontal: calcWidth(30),
    paddingVertical: calcHeight(8),
  },
  separated: { borderBottomWidth: 1, borderColor: tones.line },
  text: { flexShrink: 1, fontSize: fontSizes.s16, lineHeight: 1.35 * fontSizes.s16 },
});
