import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import { HEBREW_FONT } from '@/data/video_editor/look/layOutText';
import { timelineItemSeletor } from '@/data/video_editor/videoEditorSelectors';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { finishEdit, useEditorStore } from '../edits/editorStore';
import { removeItems } from '../edits/removeItems';
import { editedTextId } from './canvasState';
import { PaintedItem } from './PaintedItem';
import { useTextFonts } from './useTextFonts';

interface Props {
  id: string;
  look: ItemLook;
  density: number;
}

export function TextOnCanvas({ id, look, density }: Props) {
  const isEdited = editedTextId.use() === id;
  useTextFonts(look);
  return (
    <>
      <PaintedItem type="text" look={look} density={density} />
      {isEdited && <TextField id={id} look={look} />}
    </>
  );
}

/** The keyboard goes on from the text's clip. */
const focusClip = (id: string) =>
  document.querySelector<HTMLElement>(`.tl-clip[data-id="${id}"]`)?.focus();

/** Unseen but for its caret: the painted text under it goes on showing how the film will look. */
function TextField({ id, look }: Omit<Props, 'density'>) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const field = useRef<HTMLTextAreaElement>(null);

  const start = useEffectEvent(() => {
    const before = timelineItemSeletor(id)(store.getState())?.text;
    const isByKeys = document.activeElement !== document.body;
    field.current?.focus();
    field.current?.select();
    return () => {
      const item = timelineItemSeletor(id)(store.getState());
      // The editor has been left.
      if (!item) return;
      if (isByKeys && document.activeElement === document.body) focusClip(id);
      if (!item.text?.trim()) removeItems(store, [id]);
      else if (item.text !== before) finishEdit(store);
    };
  });
  useEffect(() => start(), []);

  const leave = () => {
    if (editedTextId.get() === id) editedTextId.set(null);
  };
  return (
    <textarea
      ref={field}
      aria-label={t('videoEditor.textField')}
      dir="auto"
      value={look.text}
      onBlur={leave}
      onChange={({ currentTarget }) =>
        void store.dispatch(updateTimelineItem({ id, text: currentTarget.value }))
      }
      onKeyDown={event => {
        // Every other key writes: none of them is a command of the editor's.
        event.stopPropagation();
        if (event.key === 'Escape') leave();
      }}
      onPointerDown={event => event.stopPropagation()}
      spellCheck={false}
      style={{
        position: 'absolute',
        inset: 0,
        width: '100%',
        height: '100%',
        boxSizing: 'border-box',
        margin: 0,
        padding: 0,
        border: 0,
        outline: 'none',
        resize: 'none',
        overflow: 'hidden',
        background: 'none',
        color: 'transparent',
        caretColor: look.color,
        fontFamily: `"${look.fontFamily}", "${HEBREW_FONT}", sans-serif`,
        fontSize: look.fontSize,
        fontStyle: look.textItalic ? 'italic' : 'normal',
        fontWeight: look.fontWeight,
        lineHeight: look.lineHeight,
        textAlign: look.textAlign,
        textRendering: 'geometricPrecision',
      }}
    />
  );
}
