import { colors } from '@/ui/theme/palette';
import type { StoredQuizSettings } from '../content/contentRecords';
import type { Store } from '../store/Store';

/** By the rule of WCAG, from 0 to 1. */
function luminanceOf(color: string) {
  const [red, green, blue] = [1, 3, 5].map(start => {
    const part = parseInt(color.slice(start, start + 2), 16) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Where white and black are equally easy to read. */
const MIDDLE = 0.179;

/** What can be told apart from its ground, by WCAG. */
const LEAST_CONTRAST = 3;

const contrastOf = (one: number, other: number) =>
  (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);

/** The look that its creator chose for a quiz, and what can be read on it. */
export function quizLook({ background, background_color }: StoredQuizSettings, store: Store) {
  const image = store.images.get(background)?.image;
  const color = background_color || '#FFFCF9';
  const light = image ? 1 : luminanceOf(color);
  const isDark = light < MIDDLE;
  const text = isDark ? colors.white : colors.black;
  const isBlueLost = isDark || contrastOf(light, luminanceOf(colors.primaryBlue)) < LEAST_CONTRAST;
  const ground = image ? `linear-gradient(#ffffffcc, #ffffffcc), url("${image}")` : color;
  const accent = isBlueLost ? text : colors.primaryBlue;
  return {
    className: isBlueLost ? 'quiz strong' : 'quiz',
    style: `--quiz: ${ground}; --on-quiz: ${text}; --accent: ${accent}`,
  };
}
