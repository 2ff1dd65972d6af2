import Search from 'lucide-react-native/icons/search';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { downloadFileService } from '@/data/video_editor/assets/cloudAssetServices';
import type { StockPhoto } from '@/data/uploads/media_files/searchPexels';
import { useStockPhotos } from '@/shared/media/stock_photos/useStockPhotos';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Picture } from '@/ui/picture/Picture';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { noteOpenFilm, useEditorStore } from '../../edits/editorStore';
import { editorTones } from '../../kit/editorTones';
import { addMedia } from '../../uploads/addFiles';
import { readFileMeta } from '../../uploads/readFileMeta';
import { PanelTile } from '../PanelTile';

/** The longer side of what a film uses, in pixels. */
const LARGEST = 1920;

/** Free photos of an outside service. */
export function PhotosPanel() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const { query, setQuery, photos, hasMore, isEmpty, isSearching, showMore } = useStockPhotos();
  const [fetchedId, setFetchedId] = useState<number | null>(null);

  const add = async (photo: StockPhoto) => {
    if (fetchedId !== null) return;
    setFetchedId(photo.id);
    const isStillOpen = noteOpenFilm(store);
    try {
      const file = await fetchPhoto(photo);
      const fileMeta = await readFileMeta(file, 'image');
      const source = { file, fileMeta, fileType: 'image', originalSrc: 'pexels' } as const;
      if (isStillOpen()) addMedia(store, { ...source, originalData: photo });
    } catch {
      toast(t('videoEditor.photos.failed'));
    }
    setFetchedId(null);
  };

  return (
    <View style={styles.panel}>
      <View accessibilityRole="search" style={styles.search}>
        <Search size={16} color={editorTones.quietText} />
        <Input
          accessibilityLabel={t('common.search')}
          placeholder={t('common.search')}
          placeholderTextColor={editorTones.quietText}
          value={query}
          onChangeText={setQuery}
          selectTextOnFocus
          style={styles.input}
        />
        {isSearching && <ActivityIndicator color={editorTones.accent} size="small" />}
      </View>
      <ScrollView contentContainerStyle={styles.grid}>
        {photos.map((photo, index) => (
          // A later page may bring a photo again, so places are the keys.
          <PanelTile
            key={index}
            label={t('stockPhotos.photo', { number: index + 1 })}
            onPress={() => void add(photo)}
            testID="stock-photo"
            style={styles.photo}
          >
            <Picture uri={`${photo.src.original}?auto=compress&cs=tinysrgb&fit=crop&w=280&h=280`} />
            {photo.id === fetchedId && (
              <View style={styles.busy}>
                <ActivityIndicator color={colors.white} />
              </View>
            )}
          </PanelTile>
        ))}
        {isEmpty && <Text style={styles.note}>{t('common.noResultsFound')}</Text>}
        {hasMore && !isSearching && (
          <GenericButton
            content={t('stockPhotos.showMore')}
            onPress={showMore}
            look="plain"
            style={styles.more}
          />
        )}
        <Text style={styles.note}>{t('stockPhotos.credit')}</Text>
      </ScrollView>
    </View>
  );
}

async function fetchPhoto({ id, src }: StockPhoto) {
  const address = `${src.original}?auto=compress&cs=tinysrgb&fit=max&w=${LARGEST}&h=${LARGEST}`;
  const { data } = await downloadFileService(address, { responseType: 'blob' });
  const blob = data as Blob;
  return new File([blob], `photo-${id}.jpg`, { type: blob.type || 'image/jpeg' });
}

const styles = StyleSheet.create({
  panel: { flex: 1 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 38,
    marginHorizontal: 16,
    marginBottom: 12,
    paddingHorizontal: 12,
    borderRadius: 10,
    backgroundColor: editorTones.field,
  },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: 14 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  photo: { width: 139, height: 139 },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.transparentBlack2,
  },
  note: { width: '100%', color: editorTones.quietText, fontSize: 12, textAlign: 'center' },
  more: { width: '100%' },
});
