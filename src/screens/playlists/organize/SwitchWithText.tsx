import { StyleSheet, View } from 'react-native';
import type { TouchableProps } from '@/ui/buttons/Touchable';
import { Switch } from '@/ui/form/Switch';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';

interface Props {
  isSelected: boolean;
  onToggle: (isOn: boolean) => void;
  label: string;
  dataSet?: TouchableProps['dataSet'];
}

export const SwitchWithText = ({ isSelected, onToggle, label, dataSet }: Props) => (
  <View style={styles.line}>
    <View dataSet={dataSet} testID={dataSet?.cy}>
      <Switch isOn={isSelected} onToggle={onToggle} label={label} />
    </View>
    <Text numberOfLines={2} style={styles.label}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(10),
    minHeight: calcHeight(43),
  },
  label: {
    flexShrink: 1,
    maxWidth: calcWidth(180),
    color: colors.darkGray2,
    fontSize: fontSizes.s16,
    lineHeight: 1.25 * fontSizes.s16,
  },
});
