import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useDrag } from '@/ui/motion/useDrag';
import { colors } from '@/ui/theme/theme';
import { moveFrame, pullCorner, type Corner, type Frame } from './frameGeometry';

/** Tells a drag as parts of the picture, and the frame that it began with. */
function useFrameDrag(
  frame: Frame,
  { width, height }: { width: number; height: number },
  onDrag: (from: Frame, dx: number, dy: number) => void,
) {
  const from = useRef(frame);
  return useDrag({
    onStart: () => {
      from.current = frame;
    },
    onMove: (dx, dy) => onDrag(from.current, dx / width, dy / height),
  });
}

interface Props {
  frame: Frame;
  onChange: (frame: Frame) => void;
  /** Of the picture on screen, in points. */
  width: number;
  height: number;
}

const CORNERS: Corner[] = [
  ['left', 'top'],
  ['right', 'top'],
  ['left', 'bottom'],
  ['right', 'bottom'],
];

const STEP = 0.02;
const STEPS: Record<string, [dx: number, dy: number] | undefined> = {
  ArrowLeft: [-STEP, 0],
  ArrowRight: [STEP, 0],
  ArrowUp: [0, -STEP],
  ArrowDown: [0, STEP],
};

/** Dims what will be cut off. It is dragged as a whole, or by its corners. */
export function CropFrame({ frame, onChange, width, height }: Props) {
  const { t } = useTranslation();
  const size = { width, height };
  const panHandlers = useFrameDrag(frame, size, (from, dx, dy) =>
    onChange(moveFrame(from, dx, dy)),
  );
  // With the shift key the arrows change the size.
  const onKeyDown = (event: { key: string; shiftKey: boolean; preventDefault: () => void }) => {
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    onChange(
      event.shiftKey ? pullCorner(frame, ['right', 'bottom'], ...step) : moveFrame(frame, ...step),
    );
  };
  return (
    <View
      {...panHandlers}
      {...({ onKeyDown } as ViewProps)}
      accessible
      accessibilityLabel={t('photoEditor.frame')}
      tabIndex={0}
      testID="crop-frame"
      style={[
        styles.frame,
        {
          start: frame.x * width,
          top: frame.y * height,
          width: frame.width * width,
          height: frame.height * height,
        },
      ]}
    >
      <View style={[styles.lines, styles.across]} pointerEvents="none" />
      <View style={[styles.lines, styles.upright]} pointerEvents="none" />
      {CORNERS.map(corner => (
        <CornerHandle
          key={corner.join()}
          corner={corner}
          frame={frame}
          onChange={onChange}
          size={size}
        />
      ))}
    </View>
  );
}

interface HandleProps extends Pick<Props, 'frame' | 'onChange'> {
  corner: Corner;
  size: { width: number; height: number };
}

function CornerHandle({ corner, frame, onChange, size }: HandleProps) {
  const panHandlers = useFrameDrag(frame, size, (from, dx, dy) =>
    onChange(pullCorner(from, corner, dx, dy)),
  );
  const [side, edge] = corner;
  return (
    <View
      {...panHandlers}
      testID={`crop-${edge}-${side}`}
      style={[
        styles.handle,
        side === 'left' ? { start: -REACH } : { end: -REACH },
        { [edge]: -REACH },
      ]}
    >
      <View
        style={[
          styles.mark,
          side === 'left'
            ? { start: REACH, borderStartWidth: 4 }
            : { end: REACH, borderEndWidth: 4 },
          edge === 'top'
            ? { top: REACH, borderTopWidth: 4 }
            : { bottom: REACH, borderBottomWidth: 4 },
        ]}
      />
    </View>
  );
}

/** How far a corner can be touched outside of the frame, in points. */
const REACH = 14;

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: colors.white,
    // Everything around the frame, as far as the picture reaches.
    boxShadow: `0px 0px 0px 2000px ${colors.transparentBlack2}`,
    cursor: 'pointer',
    touchAction: 'none',
  } as object,
  lines: { position: 'absolute', opacity: 0.5, borderColor: colors.white },
  across: {
    start: 0,
    end: 0,
    top: '33.3%',
    bottom: '33.3%',
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  upright: {
    top: 0,
    bottom: 0,
    start: '33.3%',
    end: '33.3%',
    borderStartWidth: 1,
    borderEndWidth: 1,
  },
  handle: { position: 'absolute', width: 44, height: 44, touchAction: 'none' } as object,
  mark: { position: 'absolute', width: 20, height: 20, borderColor: colors.white },
});
