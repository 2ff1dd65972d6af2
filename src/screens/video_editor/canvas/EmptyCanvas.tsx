import Clapperboard from 'lucide-react-native/icons/clapperboard';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { useSelector } from 'react-redux';
import { videoShapes } from '@/data/video_editor/model/getNewVideoData';
import { videoResolutionSeletor } from '@/data/video_editor/videoEditorSelectors';
import { updateVideoConfig } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, useEditorStore } from '../edits/editorStore';
import type { Size } from '@/data/video_editor/timelineVideoRecords';

/** Where a film without anything in it begins. */
export function EmptyCanvas() {
  const { t } = useTranslation();
  return (
    <View style={styles.whole}>
      <Clapperboard size={30} color={colors.lightGray9} strokeWidth={1.6} />
      <Text style={styles.text}>{t('videoEditor.emptyCanvas')}</Text>
      <ShapeChoice />
    </View>
  );
}

/** The longer side of a drawn frame, in pixels. */
const SIDE = 34;

const shapes = Object.entries(videoShapes) as [keyof typeof videoShapes, Size][];

/** Upright, wide or square: asked as long as nothing is in the film. */
function ShapeChoice() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const chosen = useSelector(videoResolutionSeletor);
  const question = t('videoEditor.shape.question');
  return (
    <View role="group" aria-label={question} style={styles.choice}>
      <Text style={styles.question}>{question}</Text>
      <View style={styles.row}>
        {shapes.map(([name, resolution]) => {
          const { width, height } = resolution;
          const isChosen = width === chosen?.width && height === chosen.height;
          const scale = SIDE / Math.max(width, height);
          return (
            <Pressable
              key={name}
              role="button"
              aria-pressed={isChosen}
              onPress={() => {
                store.dispatch(updateVideoConfig({ resolution }));
                finishEdit(store);
              }}
              testID={`shape-of-video-${name}`}
              style={[styles.shape, isChosen && styles.chosen]}
            >
              <View style={styles.place}>
                <View style={[styles.drawing, { width: width * scale, height: height * scale }]} />
              </View>
              <Text numberOfLines={1} style={styles.label}>
                {t(`videoEditor.shape.${name}`)}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  whole: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 20,
    pointerEvents: 'none',
  },
  text: { color: colors.lightGray9, fontSize: 13, lineHeight: 19, textAlign: 'center' },
  choice: { alignItems: 'center', gap: 12, maxWidth: '100%', pointerEvents: 'auto' },
  question: {
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 14,
    textAlign: 'center',
  },
  row: { flexDirection: 'row', gap: 6, maxWidth: '100%' },
  shape: {
    alignItems: 'center',
    flexShrink: 1,
    gap: 8,
    width: 80,
    paddingVertical: 10,
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: colors.black,
  },
  chosen: { borderColor: colors.white },
  place: { height: SIDE, justifyContent: 'center' },
  drawing: { borderRadius: 3, borderWidth: 2, borderColor: colors.white },
  label: { color: colors.white, fontSize: 12 },
});
