import { createSelector } from '@reduxjs/toolkit';
import Music from 'lucide-react-native/icons/music';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { cloudAssetCache } from '@/data/video_editor/assets/cache/cloudAssetCache';
import type { CloudAsset, CloudAssetFileType } from '@/data/video_editor/assets/cloudAssetRecords';
import {
  cloudAssetCacheReadySelector,
  cloudAssetSelector,
} from '@/data/video_editor/assets/cloudAssetsSlice';
import { usedItemsSelector } from '@/data/video_editor/edits/getItemsMapFromTimelineLayers';
import { Text } from '@/ui/text/Text';
import { useEditorStore } from '../../edits/editorStore';
import { editorTones } from '../../kit/editorTones';
import { placeMedia } from '../../uploads/addFiles';
import { panelStyles } from '../panelStyles';
import { PanelTile } from '../PanelTile';

const usedAssetIds = createSelector([usedItemsSelector], items => [
  ...new Set(items.flatMap(({ cloudAssetId }) => cloudAssetId ?? [])),
]);

type Assets = Parameters<ReturnType<typeof cloudAssetSelector>>[0];

interface Props {
  /** All kinds unless one is named. */
  kind?: CloudAssetFileType;
}

/** What the film has already, to be placed again without another upload. */
export function UsedMedia({ kind }: Props) {
  const { t } = useTranslation();
  const ids = useSelector(
    (state: Parameters<typeof usedAssetIds>[0] & Assets) =>
      usedAssetIds(state).filter(id => !kind || cloudAssetSelector(id)(state)?.fileType === kind),
    isSameList,
  );
  if (ids.length === 0) return null;
  return (
    <>
      <Text accessibilityRole="header" aria-level={2} style={panelStyles.title}>
        {t('videoEditor.files.used')}
      </Text>
      <View style={styles.grid}>
        {ids.map(id => (
          <UsedAsset key={id} id={id} />
        ))}
      </View>
    </>
  );
}

const isSameList = (a: readonly string[], b: readonly string[]) =>
  a.length === b.length && a.every((id, index) => id === b[index]);

function UsedAsset({ id }: { id: string }) {
  const { t } = useTranslation();
  const store = useEditorStore();
  const asset = useSelector(cloudAssetSelector(id));
  // Its picture comes with the cache.
  useSelector(cloudAssetCacheReadySelector(id));
  if (!asset) return null;

  const place = () => placeMedia(store, asset, { cloudAssetId: id });
  const name = nameOf(asset) ?? t(`videoEditor.kinds.${asset.fileType}`);
  return (
    <View style={styles.entry}>
      <PanelTile
        label={t('videoEditor.files.placeAgain', { name })}
        onPress={place}
        style={styles.tile}
      >
        <AssetPicture asset={asset} />
      </PanelTile>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const nameOf = ({ originalData }: CloudAsset) => (originalData as { name?: string } | null)?.name;

function AssetPicture({ asset: { id, fileType, storage } }: { asset: CloudAsset }) {
  if (fileType === 'audio') return <Music size={24} color={editorTones.quietText} />;
  // Of a GIF the cache has only the frames.
  const url = fileType === 'gif' ? storage.url : cloudAssetCache[id]?.blobUrl;
  if (!url) return null;
  // The first frame may be black.
  if (fileType === 'video')
    return <video muted preload="metadata" src={`${url}#t=0.5`} style={covering} />;
  return <img alt="" draggable={false} src={url} style={covering} />;
}

const covering = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
} as const;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  entry: { width: 90, gap: 4 },
  tile: { height: 90 },
  name: { color: editorTones.quietText, fontSize: 12 },
});
