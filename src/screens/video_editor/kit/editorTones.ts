import { colors, tones } from '@/ui/theme/theme';

/** The editor's few colours: calm around the film, blue for what is chosen. */
export const editorTones = {
  /** Around the film, and behind the layers. */
  ground: colors.lightGray13,
  panel: colors.white,
  line: colors.lightGray7,
  /** Around colours, which may be as light as the panel. */
  edge: tones.line,
  hover: colors.lightGray3,
  chosen: colors.lightBlue,
  accent: colors.primaryBlue,
  text: colors.text,
  quietText: tones.secondaryText,
  /** Of labels and icons that can't be pressed now. */
  off: colors.lightGray6,
  field: colors.lightGray13,
  danger: tones.danger,
  /** Lines that what is moved has met. */
  guide: colors.buttonPink,
};
