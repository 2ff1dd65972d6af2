import { StyleSheet, View } from 'react-native';
import { calcFontSize, calcHeight, calcWidth } from '../scaling/scaling';
import { Text } from '../text/Text';
import { colors } from '../theme/theme';
import {
  POST_VESK_HORIZONTAL_PADDING,
  POST_VESK_TOGGLE_ICON_END_MARGIN,
  POST_VESK_TOGGLE_ICON_WIDTH,
} from './settingsLayout';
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
      <Switch
        isOn={isSelected}
        onToggle={onTogglePress}
        label={settingText}
        style={styles.switch}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: calcWidth(16),
    minHeight: calcHeight(43),
    marginHorizontal: POST_VESK_HORIZONTAL_PADDING,
    paddingVertical: calcHeight(6),
  },
  separated: { borderBottomWidth: 3, borderColor: colors.lightGray7 },
  text: {
    flexShrink: 1,
    marginStart: POST_VESK_TOGGLE_ICON_WIDTH + POST_VESK_TOGGLE_ICON_END_MARGIN,
    color: colors.darkGray6,
    fontSize: calcFontSize(17),
  },
  switch: { marginEnd: calcWidth(30) },
});
