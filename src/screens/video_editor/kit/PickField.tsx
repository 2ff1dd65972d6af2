import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, type TextStyle, type View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { fontFamilies } from '@/ui/theme/theme';
import { editorTones } from './editorTones';
import { Popover } from './Popover';

interface Option<Value> {
  value: Value;
  label: string;
  /** A font's name is drawn in it. */
  style?: TextStyle;
}

interface Props<Value> {
  label: string;
  value: Value;
  options: ReadonlyArray<Option<Value>>;
  onChoose: (value: Value) => void;
  /** The list is about to be seen. */
  onOpen?: () => void;
}

/** One of many, from a list. */
export function PickField<Value extends string | number>({
  label,
  value,
  options,
  onChoose,
  onOpen,
}: Props<Value>) {
  const [isOpen, setIsOpen] = useState(false);
  const field = useRef<View>(null);
  const chosen = options.find(option => option.value === value);
  const open = () => {
    onOpen?.();
    setIsOpen(true);
  };
  return (
    <>
      <Pressable
        ref={field}
        role="combobox"
        aria-label={label}
        aria-expanded={isOpen}
        onPress={open}
        style={state => [
          styles.field,
          'hovered' in state && state.hovered === true && styles.hovered,
        ]}
      >
        <Text numberOfLines={1} style={[styles.text, chosen?.style]}>
          {chosen?.label ?? String(value)}
        </Text>
        <ChevronDown size={14} color={editorTones.quietText} />
      </Pressable>
      {isOpen && (
        <Popover anchor={field} label={label} onClose={() => setIsOpen(false)}>
          {options.map(option => (
            <Pressable
              key={option.value}
              role="option"
              aria-selected={option.value === value}
              onPress={() => {
                onChoose(option.value);
                setIsOpen(false);
              }}
              style={state => [
                styles.option,
                'hovered' in state && state.hovered === true && styles.hoveredOption,
                option.value === value && styles.chosen,
              ]}
            >
              <Text numberOfLines={1} style={[styles.text, styles.optionText, option.style]}>
                {option.label}
              </Text>
            </Pressable>
          ))}
        </Popover>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 32,
    paddingStart: 10,
    paddingEnd: 8,
    borderRadius: 7,
    backgroundColor: editorTones.field,
  },
  hovered: { backgroundColor: editorTones.line },
  text: { flex: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: 13 },
  option: {
    justifyContent: 'center',
    minWidth: 164,
    height: 34,
    paddingHorizontal: 10,
    borderRadius: 7,
  },
  optionText: { flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
  hoveredOption: { backgroundColor: editorTones.hover },
  chosen: { backgroundColor: editorTones.chosen },
});
