import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from './editorTones';

interface Props {
  label: string;
  /** From 0 to 1; shown as "80 %". */
  value: number;
  onChange: (value: number) => void;
  onCommit: () => void;
}

/** For values that are found by trying. */
export function ShareField({ label, value, onChange, onCommit }: Props) {
  const shown = `${Math.round(value * 100)} %`;
  return (
    <View>
      <View style={styles.line}>
        <Text style={styles.name}>{label}</Text>
        <Text style={styles.value}>{shown}</Text>
      </View>
      <input
        type="range"
        aria-label={label}
        aria-valuetext={shown}
        min={0}
        max={1}
        step={0.01}
        value={value}
        onChange={({ currentTarget }) => onChange(Number(currentTarget.value))}
        onKeyUp={onCommit}
        onPointerUp={({ currentTarget }) => {
          onCommit();
          // The next keys are for the film.
          currentTarget.blur();
        }}
        style={{
          width: '100%',
          height: 20,
          margin: '4px 0 0',
          accentColor: editorTones.accent,
          cursor: 'pointer',
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  name: { color: editorTones.quietText, fontSize: 12 },
  value: {
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
    fontVariant: ['tabular-nums'],
  },
});
