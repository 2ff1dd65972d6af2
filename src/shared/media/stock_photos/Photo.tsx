import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { DEFAULT_IMAGE_HEIGHT, DEFAULT_IMAGE_WIDTH } from '@/data/uploads/media_files/mediaLimits';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { colors } from '@/ui/theme/theme';
import { PHOTO_RATIO } from './photoGrid';
import type { StockPhoto } from '@/data/uploads/media_files/searchPexels';

const selectImageAsCoverDataSet = { cy: 'select-cover-photo-image' };

interface Props {
  photo: StockPhoto;
  /** Its place among all photos, from 1: the pictures have no names. */
  number: number;
  /** In which it is asked for; it fills the room that it gets. */
  size: { width: number; height: number };
  /** Given the address of a crop in the size of a cover. */
  onSelect: (url: string) => void;
}

export const Photo = memo(function Photo({ photo, number, size, onSelect }: Props) {
  const { t } = useTranslation();
  const { original } = photo.src;
  const tile = `${original}?auto=compress&cs=tinysrgb&fit=crop&h=${size.height}&w=${size.width}`;
  const cover = `${original}?cs=tinysrgb&fit=crop&h=${DEFAULT_IMAGE_HEIGHT}&w=${DEFAULT_IMAGE_WIDTH}`;
  return (
    <Touchable
      accessibilityLabel={t('stockPhotos.photo', { number })}
      dataSet={selectImageAsCoverDataSet}
      hitSlop={0}
      onPress={() => onSelect(cover)}
      style={styles.tile}
    >
      <Picture uri={tile} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    aspectRatio: PHOTO_RATIO,
    borderRadius: 10,
    backgroundColor: colors.lightGray7,
    overflow: 'hidden',
  },
});
