import type { Ref } from 'react';
import {
  StyleSheet,
  View,
  type StyleProp,
  type TextInputKeyPressEvent,
  type TextInputProps,
  type TextStyle,
} from 'react-native';
import { inBrowser } from '@/platform/os';
import { Input, type InputRef } from './Input';
import { Text } from './Text';

interface Props extends Omit<TextInputProps, 'style' | 'onSubmitEditing'> {
  ref?: Ref<InputRef>;
  value: string;
  /** Takes the Enter key, which then begins no new line. */
  onEnter?: () => void;
  /** In points; a longer text scrolls. Without it there is no limit. */
  mostHeight?: number;
  /** With a `mostHeight`, spaces around the text belong to its parent. */
  style?: StyleProp<TextStyle>;
}

/** A field of several lines, as high as its text. */
export function GrowingInput({ value, onEnter, mostHeight, style, ...props }: Props) {
  const doesScroll = mostHeight !== undefined;
  const input = (
    <Input
      multiline
      scrollEnabled={doesScroll}
      value={value}
      testID={props.dataSet?.cy}
      {...(onEnter && (inBrowser ? { onKeyPress: takeEnter(onEnter) } : submitOn(onEnter)))}
      {...props}
      style={[
        styles.text,
        style,
        inBrowser ? [styles.over, doesScroll && styles.scrolling] : { maxHeight: mostHeight },
      ]}
    />
  );
  if (!inBrowser) return input;
  // A browser's field doesn't grow by itself: an unseen text of the same look makes the room.
  return (
    <View style={doesScroll && [styles.box, { maxHeight: mostHeight }]}>
      <Text aria-hidden style={[styles.text, style, styles.unseen]}>
        {`${value || props.placeholder || ''}\u200b`}
      </Text>
      {input}
    </View>
  );
}

const submitOn = (onEnter: () => void) =>
  ({ submitBehavior: 'submit', onSubmitEditing: onEnter }) as const;

const takeEnter = (onEnter: () => void) => (event: TextInputKeyPressEvent) => {
  const { key, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
  if (key !== 'Enter' || isComposing) return;
  event.preventDefault();
  onEnter();
};

const styles = StyleSheet.create({
  text: { padding: 0, textAlignVertical: 'top' },
  unseen: { visibility: 'hidden', overflowWrap: 'anywhere' } as TextStyle,
  over: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  box: { overflow: 'hidden' },
  // A scrollbar would take room from the lines, and so call for itself.
  scrolling: { overflow: 'auto', scrollbarWidth: 'none' } as unknown as TextStyle,
});
