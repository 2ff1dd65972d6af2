import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { loadFont } from '@/data/video_editor/fonts/loadFont';
import { videoResolutionSeletor } from '@/data/video_editor/videoEditorSelectors';
import { Text } from '@/ui/text/Text';
import { editedTextId } from '../../canvas/canvasState';
import { useEditorStore } from '../../edits/editorStore';
import { placeNew } from '../../edits/placeNew';
import { editorTones } from '../../kit/editorTones';
import { PanelTile } from '../PanelTile';
import { itemColors } from '@/data/video_editor/look/itemColors';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';

type TextStyle = (typeof textStyles)[number];

/** The frame side for which the styles' sizes are meant. */
const MEANT_FOR = 1080;

const fontOf = ({ look }: TextStyle) => ({
  label: look.fontFamily,
  weight: look.fontWeight,
  italic: false,
});

export function TextPanel() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const [, setAreFontsThere] = useState(false);
  useEffect(() => {
    void Promise.allSettled(textStyles.map(style => loadFont(fontOf(style)))).then(() =>
      setAreFontsThere(true),
    );
  }, []);

  const add = async (style: TextStyle, text: string) => {
    // Painted at once, it would keep the letters of another font. A failure is reported there.
    await loadFont(fontOf(style)).catch(() => undefined);
    const frame = videoResolutionSeletor(store.getState());
    if (!frame) return;
    const fontSize = (style.look.fontSize * Math.min(frame.width, frame.height)) / MEANT_FOR;
    const placed = placeNew(store, { type: 'text', text, ...style.look, fontSize });
    if (placed) editedTextId.set(placed.id);
  };

  return (
    <ScrollView contentContainerStyle={styles.list}>
      {textStyles.map(style => {
        const { id, look } = style;
        const text = t(`videoEditor.textStyles.${id}`);
        const background = 'background' in look ? look.background : undefined;
        const color = 'color' in look ? look.color : background && editorTones.panel;
        return (
          <PanelTile
            key={id}
            label={text}
            onPress={() => void add(style, text)}
            testID={`text-${id}`}
            style={styles.tile}
          >
            <Text
              numberOfLines={1}
              style={[
                styles.text,
                {
                  fontFamily: `"${look.fontFamily}", Arimo, Rubik_400Regular, sans-serif`,
                  fontWeight: `${look.fontWeight}`,
                  fontSize: Math.min(look.fontSize / 4, 34),
                },
                background !== undefined && [styles.withGround, { backgroundColor: background }],
                color !== undefined && { color },
              ]}
            >
              {text}
            </Text>
          </PanelTile>
        );
      })}
    </ScrollView>
  );
}

type TextLook = Pick<
  TimelineItem,
  'fontFamily' | 'fontWeight' | 'fontSize' | 'lineHeight' | 'color' | 'background'
>;

const [, ink, , blue, , , , yellow] = itemColors;

/** What a text can start from; sizes are for a frame whose shorter side has 1080 pixels. */
const textStyles = [
  { id: 'title', look: { fontFamily: 'BebasNeue', fontWeight: 400, fontSize: 180, lineHeight: 1 } },
  { id: 'subtitle', look: { fontFamily: 'Figtree', fontWeight: 700, fontSize: 88 } },
  { id: 'body', look: { fontFamily: 'NotoSans', fontWeight: 500, fontSize: 56, lineHeight: 1.35 } },
  {
    id: 'label',
    look: {
      fontFamily: 'Comfortaa',
      fontWeight: 700,
      fontSize: 52,
      lineHeight: 1.4,
      background: blue,
    },
  },
  { id: 'poster', look: { fontFamily: 'AlfaSlabOne', fontWeight: 400, fontSize: 120 } },
  { id: 'script', look: { fontFamily: 'Courgette', fontWeight: 400, fontSize: 104 } },
  { id: 'handwriting', look: { fontFamily: 'ShadowsIntoLight', fontWeight: 400, fontSize: 104 } },
  {
    id: 'marker',
    look: {
      fontFamily: 'Arimo',
      fontWeight: 700,
      fontSize: 64,
      color: ink,
      background: yellow,
    },
  },
] as const satisfies ReadonlyArray<{ id: string; look: TextLook }>;

const styles = StyleSheet.create({
  list: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  tile: { height: 68, paddingHorizontal: 16 },
  text: { maxWidth: '100%' },
  withGround: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 5 },
});
