import { layOutText, type TextContext, type TextLook } from '@/data/video_editor/look/layOutText';

let context: TextContext | undefined;

export const getTextContext = () =>
  (context ??= document.createElement('canvas').getContext('2d')!);

/** A text's box is as high as its lines, whatever its record says. */
export const withTextHeight = <Look extends TextLook>(look: Look): Look => ({
  ...look,
  height: layOutText(getTextContext(), look).height,
});
