import { useRef, useState, type PointerEvent } from 'react';
import { StyleSheet, View, type TextInputKeyPressEvent } from 'react-native';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from './editorTones';
import { followPointer } from './followPointer';

interface NumberFieldProps {
  /** In full, for screen readers. */
  label: string;
  /** In its place in the field: one or two letters, or a sign. */
  sign?: string;
  /** Behind the number. */
  unit?: string;
  value: number;
  min?: number;
  max?: number;
  /** Of the arrow keys and of a pixel of dragging; also how finely values are shown. */
  step?: number;
  /** While it changes. */
  onChange: (value: number) => void;
  /** The value is chosen. */
  onCommit: () => void;
}

/** A number to type, to step by the arrow keys and to drag by its sign. */
export function NumberField({
  label,
  sign = label,
  unit,
  value,
  min = -Infinity,
  max = Infinity,
  step = 1,
  onChange,
  onCommit,
}: NumberFieldProps) {
  const [typed, setTyped] = useState<string | null>(null);
  const changed = useRef(false);
  const digits = step < 1 ? 1 : 0;
  const show = (number: number) => String(Number(number.toFixed(digits)));

  const change = (next: number) => {
    const within = Math.min(Math.max(next, min), max);
    if (!Number.isFinite(within) || within === value) return;
    changed.current = true;
    onChange(within);
  };
  const commit = () => {
    setTyped(null);
    if (changed.current) onCommit();
    changed.current = false;
  };
  const type = (text: string) => {
    setTyped(text);
    const number = Number(text.replace(',', '.'));
    if (text.trim() !== '') change(number);
  };
  const press = (event: TextInputKeyPressEvent) => {
    const { key, shiftKey } = event.nativeEvent as unknown as KeyboardEvent;
    const way = { ArrowUp: 1, ArrowDown: -1 }[key];
    if (!way) return;
    event.preventDefault();
    setTyped(null);
    change(value + way * step * (shiftKey ? 10 : 1));
  };
  const drag = (event: PointerEvent) => {
    if (event.button !== 0) return;
    event.preventDefault();
    const from = value;
    followPointer(event.nativeEvent, {
      onMove: dx => change(from + Math.round(dx) * step),
      onEnd: commit,
      onCancel: () => {
        changed.current = false;
        onChange(from);
      },
    });
  };

  return (
    <View style={styles.field}>
      <View {...({ onPointerDown: drag } as object)} style={styles.grip}>
        <Text style={styles.sign}>{sign}</Text>
      </View>
      <Input
        accessibilityLabel={label}
        inputMode="decimal"
        selectTextOnFocus
        value={typed ?? show(value)}
        onBlur={commit}
        onChangeText={type}
        onKeyPress={press}
        onSubmitEditing={commit}
        style={styles.input}
      />
      {!!unit && <Text style={[styles.sign, styles.unit]}>{unit}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 0,
    height: 30,
    // Also in a column, where it would grow downwards.
    maxHeight: 30,
    flexBasis: 30,
    borderRadius: 7,
    backgroundColor: editorTones.field,
  },
  grip: {
    justifyContent: 'center',
    height: '100%',
    paddingStart: 8,
    paddingEnd: 4,
    cursor: 'ew-resize' as 'pointer',
    userSelect: 'none',
  },
  sign: { color: editorTones.quietText, fontSize: 12 },
  unit: { marginStart: -4, paddingEnd: 8 },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingEnd: 8,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
    fontVariant: ['tabular-nums'],
    textAlign: 'end' as 'right',
  },
});
