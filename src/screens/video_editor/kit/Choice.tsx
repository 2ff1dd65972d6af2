import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet, View } from 'react-native';
import { editorTones } from './editorTones';
import { ToolButton } from './ToolButton';

interface Props<Value> {
  label: string;
  value: Value;
  options: ReadonlyArray<{ value: Value; label: string; icon: LucideIcon }>;
  onChoose: (value: Value) => void;
}

/** One of a few, each with its icon. */
export const Choice = <Value extends string>({ label, value, options, onChoose }: Props<Value>) => (
  <View role="group" aria-label={label} style={styles.row}>
    {options.map(option => (
      <ToolButton
        key={option.value}
        label={option.label}
        icon={option.icon}
        isOn={option.value === value}
        onPress={() => onChoose(option.value)}
        style={styles.option}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: 8, backgroundColor: editorTones.field },
  option: { flex: 1, width: 'auto', height: 30 },
});
