import ImageOff from 'lucide-react-native/icons/image-off';
import { useEffect, useMemo, useRef, useState, type CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { cloudAssetCache } from '@/data/video_editor/assets/cache/cloudAssetCache';
import { createGifPainter } from '@/data/video_editor/assets/cache/showGif';
import {
  cloudAssetCacheReadySelector,
  cloudAssetFaultSelector,
} from '@/data/video_editor/assets/cloudAssetsSlice';
import type { TimelineItemMeta } from '@/data/video_editor/editorRecords';
import type { ItemLook } from '@/data/video_editor/look/getItemLook';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { colors } from '@/ui/theme/theme';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { useEditorStore } from '../edits/editorStore';
import { getPlayhead } from '../edits/playback';
import { useFollowPlayhead } from '../edits/useFollowPlayhead';
import { getLocalFile } from '../uploads/localFiles';
import { usePlayer } from './usePlayer';
import { getTimes, usePlaying } from './usePlaying';

interface Props {
  item: TimelineItem;
  look: ItemLook;
  meta: TimelineItemMeta;
}

const filling = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

export function FilmOnCanvas({ item, look, meta }: Props) {
  const box = useRef<HTMLDivElement>(null);
  const player = usePlayer(item, 'video');
  usePlaying(player, getTimes(item, meta), look);
  useEffect(() => {
    if (!player) return undefined;
    const style = { ...filling, inset: '0', pointerEvents: 'none', objectFit: look.fit };
    Object.assign(player.style, style);
    box.current!.append(player);
    return () => player.remove();
  }, [player, look.fit]);
  const hasPicture = useHasPicture(player);
  // A picture that has learned to talk stays in sight until its film has been fetched.
  const [chosen] = useState(() => getLocalFile(item));
  const isStill = player === null && chosen?.file.type.startsWith('image/');
  return (
    <>
      <div ref={box} style={filling} />
      {isStill && <Still url={chosen!.url} look={look} />}
      {!hasPicture && !isStill && <Missing item={item} isUnseen={player !== null} />}
    </>
  );
}

/** Some films can be heard but not seen here, or neither, until the server has made a copy. */
function useHasPicture(player: HTMLMediaElement | null) {
  const [unseen, setUnseen] = useState<HTMLMediaElement | null>(null);
  useEffect(() => {
    if (!player) return undefined;
    const look = () => {
      const isBlind = player.readyState > 0 && !(player as HTMLVideoElement).videoWidth;
      setUnseen(isBlind || player.error ? player : null);
    };
    look();
    const events = ['loadedmetadata', 'error'];
    for (const event of events) player.addEventListener(event, look);
    return () => events.forEach(event => player.removeEventListener(event, look));
  }, [player]);
  return player !== null && unseen !== player;
}

export function SoundOnCanvas({ item, look, meta }: Props) {
  usePlaying(usePlayer(item, 'audio'), getTimes(item, meta), look);
  return null;
}

export function PictureOnCanvas({ item, look }: Omit<Props, 'meta'>) {
  const { cloudAssetId } = item;
  // A new build has another address.
  useSelector(cloudAssetCacheReadySelector(cloudAssetId));
  const url = (cloudAssetId && cloudAssetCache[cloudAssetId]?.blobUrl) || getLocalFile(item)?.url;
  return url ? <Still url={url} look={look} /> : <Missing item={item} />;
}

const Still = ({ url, look }: { url: string; look: ItemLook }) => (
  <img
    alt=""
    draggable={false}
    src={url}
    style={{ ...filling, objectFit: look.fit, pointerEvents: 'none' }}
  />
);

export function GifOnCanvas({ item, look, meta }: Props) {
  const { cloudAssetId } = item;
  const build = useSelector(cloudAssetCacheReadySelector(cloudAssetId));
  const canvas = useRef<HTMLCanvasElement>(null);
  const { gifFrames: frames, gifSize: size } =
    (cloudAssetId && cloudAssetCache[cloudAssetId]) || {};
  const paint = useMemo(
    () => (build && frames && size ? createGifPainter({ frames, size }) : null),
    [build, frames, size],
  );
  const store = useEditorStore();
  const { start, trimStart } = getTimes(item, meta);
  const show = (seconds: number) => {
    const context = canvas.current?.getContext('2d');
    if (context) paint?.(context, trimStart + seconds - start);
  };
  useFollowPlayhead(show);
  const showNow = useEffectEvent(() => show(getPlayhead(store)));
  useEffect(() => showNow(), [paint, start, trimStart]);

  if (!paint || !size) return <PictureOnCanvas item={item} look={look} />;
  return (
    <canvas
      ref={canvas}
      width={size.width}
      height={size.height}
      style={{ ...filling, objectFit: look.fit, pointerEvents: 'none' }}
    />
  );
}

/** Keeps the place of what can't be shown, so that it can still be replaced or removed. */
function Missing({ item, isUnseen = false }: { item: TimelineItem; isUnseen?: boolean }) {
  const { t } = useTranslation();
  const fault = useSelector(cloudAssetFaultSelector(item.cloudAssetId)) ?? (isUnseen && 'unseen');
  return (
    <div style={missingStyle}>
      {fault && (
        <>
          <ImageOff size={120} color={colors.white} strokeWidth={1.4} />
          <span>{t(`videoEditor.fault.${fault}`)}</span>
        </>
      )}
    </div>
  );
}

const missingStyle: CSSProperties = {
  ...filling,
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 30,
  background: colors.darkPrimary,
  color: colors.white,
  fontSize: 44,
  textAlign: 'center',
};
