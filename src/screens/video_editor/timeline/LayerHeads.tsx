import { memo } from 'react';
import type { LucideIcon } from 'lucide-react-native';
import Film from 'lucide-react-native/icons/film';
import Gif from 'lucide-react-native/icons/sticker';
import Group from 'lucide-react-native/icons/group';
import Shapes from 'lucide-react-native/icons/shapes';
import Sound from 'lucide-react-native/icons/audio-lines';
import Type from 'lucide-react-native/icons/type';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import type { TimelineItemType } from '@/data/video_editor/timelineVideoRecords';
import {
  acceptTypesByTimelineLayerIdSelector,
  selectedTimelineLayerIdSelector,
} from '@/data/video_editor/videoEditorSelectors';
import { setSelectedTimelineLayerId } from '@/data/video_editor/videoEditorSlice';
import { useEditorStore } from '../edits/editorStore';
import { editorTones } from '../kit/editorTones';
import { useRowIds } from './useRowIds';
import { select } from '../edits/selection';
import { LEAD, ROW_HEIGHT } from './timelineLayout';

const icons: Record<TimelineItemType, LucideIcon> = {
  video: Film,
  image: Film,
  gif: Gif,
  text: Type,
  shape: Shapes,
  group: Group,
  audio: Sound,
};

/** Says what each layer holds, and selects it. */
export function LayerHeads() {
  const rowIds = useRowIds();
  const acceptTypes = useSelector(acceptTypesByTimelineLayerIdSelector);
  const chosen = useSelector(selectedTimelineLayerIdSelector);
  return (
    <div
      style={{
        position: 'sticky',
        left: 0,
        zIndex: 4,
        background: editorTones.panel,
        borderRight: `1px solid ${editorTones.line}`,
      }}
    >
      {rowIds.map((id, row) => (
        <LayerHead
          key={id}
          id={id}
          row={row}
          type={acceptTypes[id]?.[0] ?? 'video'}
          isChosen={id === chosen}
        />
      ))}
    </div>
  );
}

interface HeadProps {
  id: string;
  row: number;
  type: TimelineItemType;
  isChosen: boolean;
}

const LayerHead = memo(({ id, row, type, isChosen }: HeadProps) => {
  const { t } = useTranslation();
  const store = useEditorStore();
  const Icon = icons[type];
  return (
    <button
      type="button"
      className="tl-head"
      aria-label={t('videoEditor.layer', { row: row + 1, kind: t(`videoEditor.kinds.${type}`) })}
      aria-pressed={isChosen}
      onClick={() => store.dispatch(setSelectedTimelineLayerId(isChosen ? null : id))}
    >
      <Icon size={16} color="currentColor" strokeWidth={1.8} />
    </button>
  );
});

/** Behind the clips. A press beside them lets go of what is selected. */
export const LayerRows = memo(() => {
  const store = useEditorStore();
  const rowIds = useRowIds();
  const chosen = useSelector(selectedTimelineLayerIdSelector);
  const press = () => {
    select(store);
    store.dispatch(setSelectedTimelineLayerId(null));
  };
  return (
    <div onPointerDown={press} style={{ position: 'absolute', inset: 0, left: -LEAD }}>
      {rowIds.map((id, row) => (
        <div
          key={id}
          className="tl-row"
          data-chosen={id === chosen || undefined}
          style={{ top: row * ROW_HEIGHT }}
        />
      ))}
    </div>
  );
});
