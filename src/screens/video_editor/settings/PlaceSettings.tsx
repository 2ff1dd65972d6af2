import ArrowDown from 'lucide-react-native/icons/arrow-down';
import ArrowUp from 'lucide-react-native/icons/arrow-up';
import BringToFront from 'lucide-react-native/icons/bring-to-front';
import SendToBack from 'lucide-react-native/icons/send-to-back';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import type { Box } from '@/screens/video_editor/canvas/drag/geometry';
import { fitToBox, getItemBox } from '../canvas/itemBox';
import { useEditorStore } from '../edits/editorStore';
import { moveLayer, type LayerStep } from '../edits/moveLayer';
import { Section } from '../kit/Field';
import { NumberField } from '../kit/NumberField';
import { ShareField } from '../kit/ShareField';
import { ToolButton } from '../kit/ToolButton';
import type { ItemChange } from './useItemChange';

interface Props {
  item: TimelineItem;
  config: TimelineVideoConfig;
  edit: ItemChange;
}

/** Where an item stands, how large it is, and what it covers. */
export function PlaceSettings({ item, config, edit }: Props) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const box = getItemBox(item, config);
  const { width, height } = box;
  const move = (to: Partial<Box>) =>
    edit.change(fitToBox(item, box, { ...box, ...to }, config.resolution));
  // A text is as high as its lines; a group keeps the proportions of what is in it.
  const isStretchable = item.type !== 'text' && item.type !== 'group';
  const widen = (next: number) =>
    move({ width: next, height: item.type === 'group' ? (height * next) / width : height });
  const { commit } = edit;

  const steps: ReadonlyArray<[LayerStep, typeof ArrowUp]> = [
    ['front', BringToFront],
    ['forward', ArrowUp],
    ['backward', ArrowDown],
    ['back', SendToBack],
  ];
  return (
    <Section title={t('videoEditor.settings.place')}>
      <View style={styles.grid}>
        <NumberField
          sign="X"
          label={t('videoEditor.settings.left')}
          value={box.x - width / 2}
          onChange={left => move({ x: left + width / 2 })}
          onCommit={commit}
        />
        <NumberField
          sign="Y"
          label={t('videoEditor.settings.top')}
          value={box.y - height / 2}
          onChange={top => move({ y: top + height / 2 })}
          onCommit={commit}
        />
        <NumberField
          sign="W"
          label={t('videoEditor.settings.width')}
          value={width}
          min={10}
          onChange={widen}
          onCommit={commit}
        />
        {isStretchable && (
          <NumberField
            sign="H"
            label={t('videoEditor.settings.height')}
            value={height}
            min={item.type === 'shape' ? 2 : 10}
            onChange={next => move({ height: next })}
            onCommit={commit}
          />
        )}
        <NumberField
          sign="∠"
          label={t('videoEditor.settings.rotation')}
          value={box.rotation}
          min={-360}
          max={360}
          onChange={rotation => move({ rotation })}
          onCommit={commit}
        />
      </View>
      <ShareField label={t('videoEditor.settings.opacity')} {...edit.field('opacity')} />
      <View role="group" aria-label={t('videoEditor.settings.order')} style={styles.order}>
        {steps.map(([step, icon]) => (
          <ToolButton
            key={step}
            label={t(`videoEditor.order.${step}`)}
            icon={icon}
            onPress={() => moveLayer(store, item.id, step)}
          />
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  grid: { display: 'grid', gridTemplateColumns: '1fr 1fr', gap: 8 } as object,
  order: { flexDirection: 'row', justifyContent: 'space-between' },
});
