import { useRef } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import { inBrowser } from '@/platform/os';
import { HeaderHandle } from '@/ui/bottom_sheet/HeaderHandle';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';

interface Props {
  title: string;
  isExpanded: boolean;
  /** The end of a drag, up or down. */
  onUp: () => void;
  onDown: () => void;
  /** A press. */
  onToggle: () => void;
}

/** A touch that moves less, in points, is a press. */
const DRAG_START = 8;

/** Dragged or pressed, it gives the panel another height. */
export function PanelHeader({ title, isExpanded, onUp, onDown, onToggle }: Props) {
  const start = useRef(0);
  const isDragged = useRef(false);
  const drag = {
    onStartShouldSetResponderCapture({ nativeEvent }: GestureResponderEvent) {
      start.current = nativeEvent.pageY;
      isDragged.current = false;
      return false;
    },
    onMoveShouldSetResponder: ({ nativeEvent }: GestureResponderEvent) =>
      Math.abs(nativeEvent.pageY - start.current) > DRAG_START,
    onResponderGrant() {
      isDragged.current = true;
    },
    onResponderRelease({ nativeEvent }: GestureResponderEvent) {
      if (nativeEvent.pageY < start.current) onUp();
      else onDown();
    },
  };
  // In a browser the end of a drag counts as a press, too.
  const press = () => (isDragged.current ? undefined : onToggle());
  return (
    <View {...drag} accessibilityRole="header" style={draggable}>
      <Touchable aria-expanded={isExpanded} onPress={press} style={styles.header}>
        <HeaderHandle isOpen={isExpanded} />
        <Text style={styles.title}>{title}</Text>
      </Touchable>
    </View>
  );
}

const draggable = (inBrowser ? { touchAction: 'none', userSelect: 'none' } : undefined) as
  ViewStyle | undefined;

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: calcHeight(6), paddingVertical: calcHeight(12) },
  title: { color: colors.text, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
});
