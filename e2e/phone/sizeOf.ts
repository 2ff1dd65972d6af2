import { textOf } from './View';
import type { View } from './View';

/** Of the window, in points. */
export const windowSize = { width: 390, height: 844 };

const LINE = 20;

/** Of what a view contains: more than its own in a list. */
export const heightInside = ({ props, children }: View) => {
  const heights = children
    .filter(child => child.props.position !== 'absolute')
    .map(child => sizeOf(child).height);
  return props.flexDirection === 'row'
    ? Math.max(0, ...heights)
    : heights.reduce((sum, height) => sum + height, 0);
};

/**
 * Rough: good enough for lists to know how many rows to draw. Widths without a number are the window's, texts
 * have one line, and what grows has the window's height.
 */
export function sizeOf(view: View): typeof windowSize {
  const { width, height, flex, flexGrow, paddingTop = 0, paddingBottom = 0 } = view.props;
  const grown = flex || flexGrow ? windowSize.height : undefined;
  return {
    width: typeof width === 'number' ? width : windowSize.width,
    height:
      typeof height === 'number'
        ? height
        : (grown ??
          (view.kind === 'RCTText' && textOf(view)
            ? LINE
            : heightInside(view) + Number(paddingTop) + Number(paddingBottom))),
  };
}
