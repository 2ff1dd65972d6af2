/** A font file of the editor, served by the web app under /assets/fonts/. */
export interface EditorFont {
  /** The family that a text names. */
  label: string;
  fileName: string;
  weightLabel: string;
  weight: number;
  italic: boolean;
}

const weightNames: Record<number, string> = {
  100: 'Thin',
  200: 'ExtraLight',
  300: 'Light',
  400: 'Regular',
  500: 'Medium',
  600: 'SemiBold',
  700: 'Bold',
  800: 'ExtraBold',
  900: 'Black',
};

interface Family {
  label: string;
  weights: number[];
  withItalics?: boolean;
  /** Files whose weight 400 is called "Normal". */
  normal?: string[];
}

const families: Family[] = [
  {
    label: 'NotoSans',
    weights: [900, 700, 800, 600, 500, 400, 300, 200, 100],
    withItalics: true,
    normal: ['NotoSans-Regular.ttf', 'NotoSans-Italic.ttf'],
  },
  { label: 'ShadowsIntoLight', weights: [400] },
  {
    label: 'Figtree',
    weights: [900, 800, 700, 600, 500, 400, 300],
    withItalics: true,
    normal: ['Figtree-Italic.ttf'],
  },
  { label: 'Courgette', weights: [400] },
  { label: 'Comfortaa', weights: [700, 600, 500, 400, 300] },
  { label: 'BebasNeue', weights: [400] },
  {
    label: 'Arimo',
    weights: [700, 600, 500, 400],
    withItalics: true,
    normal: ['Arimo-Regular.ttf', 'Arimo-Italic.ttf'],
  },
  { label: 'AlfaSlabOne', weights: [400] },
];

/** Each weight upright, then italic where there is such a file. */
export const fonts: readonly EditorFont[] = families.flatMap(
  ({ label, weights, withItalics, normal }) =>
    weights.flatMap(weight =>
      (withItalics ? [false, true] : [false]).map(italic => {
        const name = weightNames[weight];
        const style = italic ? `${weight === 400 ? '' : name}Italic` : name;
        const fileName = `${label}-${style}.ttf`;
        const weightLabel = normal?.includes(fileName) ? 'Normal' : name;
        return { label, fileName, weightLabel, weight, italic };
      }),
    ),
);

export const fontsByFileName: Readonly<Record<string, EditorFont>> = Object.fromEntries(
  fonts.map(font => [font.fileName, font]),
);

/** The entries whose fields all have the values of the query. */
export const filterFonts = (entries: readonly EditorFont[], query: Partial<EditorFont>) =>
  entries.filter(entry =>
    Object.entries(query).every(([field, value]) => entry[field as keyof EditorFont] === value),
  );
