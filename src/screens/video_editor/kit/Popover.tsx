import {
  useLayoutEffect,
  useRef,
  useState,
  type KeyboardEvent,
  type ReactNode,
  type RefObject,
} from 'react';
import { createPortal } from 'react-dom';
import { videoEditorPortal } from '@/data/video_editor/model/editorConstants';
import { Exits } from '@/ui/overlays/Exits';
import { shadows } from '@/ui/shadow/createShadow';
import { editorTones } from './editorTones';

interface Props {
  /** What it belongs to. */
  anchor: RefObject<unknown>;
  label: string;
  onClose: () => void;
  children: ReactNode;
}

const GAP = 6;

/** A small panel at a field, over the editor. Escape and a press beside it close it. */
export function Popover({ anchor, label, onClose, children }: Props) {
  const panel = useRef<HTMLDivElement>(null);
  const [place, setPlace] = useState<{ left: number; top: number }>();

  useLayoutEffect(() => {
    const own = panel.current!.getBoundingClientRect();
    const at = (anchor.current as Element).getBoundingClientRect();
    const isRoomBelow = at.bottom + GAP + own.height < innerHeight;
    const top = isRoomBelow ? at.bottom + GAP : Math.max(at.top - GAP - own.height, GAP);
    const left = Math.min(Math.max(at.right - own.width, GAP), innerWidth - own.width - GAP);
    setPlace({ left, top });
  }, [anchor]);

  useLayoutEffect(() => {
    const opener = anchor.current as HTMLElement;
    // The mouse gives no focus, and wants the keys for the film again.
    const isByKeys = opener.matches(':focus');
    const element = panel.current!;
    const first = element.querySelector<HTMLElement>('[aria-selected=true], [aria-pressed=true]');
    (first ?? element).focus({ preventScroll: true });
    first?.scrollIntoView({ block: 'center' });
    return () => {
      const hasFocus = element.contains(document.activeElement);
      if (hasFocus && isByKeys) opener.focus({ preventScroll: true });
    };
  }, [anchor]);

  return createPortal(
    <>
      <div onPointerDown={onClose} style={{ position: 'fixed', inset: 0, zIndex: 5 }} />
      <div
        ref={panel}
        role="dialog"
        aria-label={label}
        tabIndex={-1}
        onKeyDown={moveFocus}
        style={{
          position: 'fixed',
          zIndex: 6,
          left: place?.left ?? 0,
          top: place?.top ?? 0,
          maxHeight: 'min(360px, 80vh)',
          overflowY: 'auto',
          padding: 6,
          borderRadius: 12,
          outline: 'none',
          background: editorTones.panel,
          boxShadow: shadows.floating.boxShadow as string,
        }}
      >
        {children}
      </div>
      <Exits onLeave={onClose} />
    </>,
    videoEditorPortal.current as Element,
  );
}

/** The arrow keys go from one entry to the next. */
function moveFocus(event: KeyboardEvent<HTMLElement>) {
  const way = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 }[event.key];
  // None of these keys is for the film behind, and Escape is for whoever closes the panel.
  if (event.key !== 'Escape') event.stopPropagation();
  if (!way) return;
  event.preventDefault();
  const entries = [...event.currentTarget.querySelectorAll<HTMLElement>('button, [role=option]')];
  const now = entries.indexOf(document.activeElement as HTMLElement);
  entries[(now + way + entries.length) % entries.length]?.focus();
}
