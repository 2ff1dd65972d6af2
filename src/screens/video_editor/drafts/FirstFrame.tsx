import { useCallback, useEffect, useId, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector, useStore } from 'react-redux';
import { getCloudAsset } from '@/data/video_editor/assets/cloudAssetServices';
import { cloudAssetSelector, setCloudAsset } from '@/data/video_editor/assets/cloudAssetsSlice';
import { listShownItems, type ShownItem } from '@/data/video_editor/look/listShownItems';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { colors } from '@/ui/theme/theme';
import { boxStyle } from '../canvas/CanvasItem';
import { withTextHeight } from '../canvas/measureText';
import { PaintedItem } from '../canvas/PaintedItem';
import { useTextFonts } from '../canvas/useTextFonts';
import { sharedValue } from '@/platform/lifecycle/sharedValue';
import type { RootState } from '@/root/store/rootReducer';

interface Props {
  config: TimelineVideoConfig;
  /** In pixels; what the film leaves of it stays dark. */
  width: number;
  height: number;
}

/** Films often begin with a black or empty frame; this many seconds on there is something to see. */
const AT = 0.5;

/** A still picture of a film's beginning, drawn from its items: nobody has rendered it yet. */
export function FirstFrame({ config, width, height }: Props) {
  const { resolution } = config;
  const scale = Math.min(width / resolution.width, height / resolution.height);
  const [shownWidth, shownHeight] = [resolution.width * scale, resolution.height * scale];
  return (
    <View style={[styles.ground, { width, height }]}>
      <View style={[styles.frame, { width: shownWidth, height: shownHeight }]}>
        <View style={[styles.stage, { transform: `scale(${scale})` } as ViewStyle, resolution]}>
          {listShownItems(config)
            .filter(({ item, start, end }) => item.type !== 'audio' && start <= AT && AT < end)
            .map(shown => (
              <StillItem key={shown.item.id} shown={shown} density={scale * devicePixelRatio} />
            ))}
        </View>
      </View>
    </View>
  );
}

function StillItem({ shown, density }: { shown: ShownItem; density: number }) {
  const { type, cloudAssetId, trimStart = 0 } = shown.item;
  const isText = type === 'text';
  const look = isText ? withTextHeight(shown.look) : shown.look;
  useTextFonts(isText ? look : null);
  return (
    <div style={boxStyle(look)}>
      {type === 'text' || type === 'shape' ? (
        <PaintedItem type={type} look={look} density={density} />
      ) : (
        <StillMedia
          id={cloudAssetId}
          seconds={trimStart + shown.cut + AT - shown.start}
          fit={look.fit}
        />
      )}
    </div>
  );
}

/** Films that still load: each keeps a connection busy, and the browser has few for one server. */
const loading = sharedValue<readonly string[]>([]);
const AT_ONCE = 2;

function StillFilm({ address, fit, onError }: StillFilmProps) {
  const id = useId();
  const [isThere, setIsThere] = useState(false);
  const isNext = loading.use().slice(0, AT_ONCE).includes(id);
  const end = useCallback(() => loading.set(loading.get().filter(each => each !== id)), [id]);
  useEffect(() => {
    loading.set([...loading.get(), id]);
    return end;
  }, [id, end]);
  if (!isNext && !isThere) return null;
  const finish = () => {
    setIsThere(true);
    end();
  };
  return (
    <video
      muted
      preload="metadata"
      src={address}
      onError={onError}
      onLoadedData={finish}
      style={{ width: '100%', height: '100%', objectFit: fit }}
    />
  );
}

interface StillFilmProps {
  address: string;
  fit: 'cover' | 'contain';
  onError: () => void;
}

/** Each file is asked for once, whoever shows it. */
const asked = new Set<string>();

function StillMedia({
  id,
  seconds,
  fit,
}: {
  id?: string;
  seconds: number;
  fit: 'cover' | 'contain';
}) {
  const store = useStore<RootState>();
  const asset = useSelector(cloudAssetSelector(id));
  const [hasFailed, setHasFailed] = useState(false);
  useEffect(() => {
    if (!id || asset || asked.has(id)) return;
    asked.add(id);
    getCloudAsset({ id }).then(
      ({ data }) => store.dispatch(setCloudAsset({ cloudAsset: data.cloudAsset })),
      () => asked.delete(id),
    );
  }, [id, asset, store]);

  if (!asset || hasFailed) return null;
  const { url } = asset.storage;
  const fail = () => setHasFailed(true);
  return asset.fileType === 'video' ? (
    <StillFilm address={`${url}#t=${seconds}`} fit={fit} onError={fail} />
  ) : (
    <img
      alt=""
      src={url}
      onError={fail}
      style={{ width: '100%', height: '100%', objectFit: fit }}
    />
  );
}

const styles = StyleSheet.create({
  ground: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.lightGray7,
    pointerEvents: 'none',
  },
  frame: { backgroundColor: colors.black, overflow: 'hidden' },
  stage: {
    position: 'absolute',
    top: 0,
    left: 0,
    transformOrigin: '0 0' as ViewStyle['transformOrigin'],
  },
});
