import { LegendList } from '@legendapp/list/react-native';
import { memo, useCallback, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import type { StockPhoto } from '@/data/uploads/media_files/searchPexels';
import { inBrowser, isWeb } from '@/platform/os';
import { SearchPanel } from '@/shared/media/SearchPanel';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { NoResultsFound } from '@/ui/form/NoResultsFound';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { useStockPhotos } from './useStockPhotos';
import { DEFAULT_IMAGE_HEIGHT, DEFAULT_IMAGE_WIDTH } from '@/data/uploads/media_files/mediaLimits';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';

interface Props {
  /** Of the area that the photos have. */
  width: number;
  /** Of the search field. */
  panelWidth: number;
  /** The first query. */
  defaultValue?: string | null;
  /** It comes from the AI. */
  isSuggested?: boolean;
  onSelect: (url: string) => void;
}

// On phones the first tap on a photo counts although it also puts the keyboard away.
const taps = inBrowser ? {} : ({ keyboardShouldPersistTaps: 'handled' } as const);

const keyOfRow = (_row: unknown, index: number) => String(index);

/** Photos of an outside service, by a search that is always under way. */
export function SearchOnline({ width, panelWidth, defaultValue, isSuggested, onSelect }: Props) {
  const { t } = useTranslation();
  const search = useStockPhotos(defaultValue);
  const { query, setQuery, photos, hasMore, isEmpty, isSearching, showMore } = search;
  const size = useMemo(() => getPhotoSize(width), [width]);
  const rows = useMemo(() => toRows(photos), [photos]);
  const renderRow = useCallback(
    ({ item: row, index }: { item: readonly StockPhoto[]; index: number }) => (
      <View style={styles.row}>
        {Array.from({ length: PHOTO_COLUMNS }, (_, column) =>
          // A later page may bring a photo again, so places are the keys.
          row[column] ? (
            <Photo
              key={column}
              number={index * PHOTO_COLUMNS + column + 1}
              photo={row[column]}
              size={size}
              onSelect={onSelect}
            />
          ) : (
            <View key={column} style={styles.noPhoto} />
          ),
        )}
      </View>
    ),
    [size, onSelect],
  );

  const footer = hasMore && (
    <View style={styles.footer}>
      {isSearching ? (
        <ActivityIndicator accessibilityLabel={t('buttons.loading')} color={colors.primaryBlue} />
      ) : (
        <GenericButton
          content={t('stockPhotos.showMore')}
          onPress={showMore}
          look="plain"
          style={styles.more}
        />
      )}
    </View>
  );
  return (
    <View style={styles.search}>
      <View style={styles.panel}>
        <SearchPanel
          isSearchOpen
          expandedPanelWidth={panelWidth}
          hasAISuggestion={isSuggested}
          isSearching={isSearching}
          onChangeText={setQuery}
          value={query}
        />
      </View>
      {rows.length ? (
        <View style={styles.list}>
          <LegendList
            {...taps}
            contentContainerStyle={styles.content}
            data={rows}
            drawDistance={500}
            estimatedItemSize={size.height + PHOTO_GAP}
            keyExtractor={keyOfRow}
            ListFooterComponent={footer || null}
            recycleItems={false}
            renderItem={renderRow}
            style={styles.wholeList}
          />
        </View>
      ) : (
        <View style={styles.nothing}>
          <SearchPhotoIcon />
          {isEmpty && <NoResultsFound />}
          {search.hasFailed && (
            <GenericButton
              content={t('feedList.tryAgain')}
              onPress={search.searchAgain}
              style={styles.more}
            />
          )}
        </View>
      )}
      <Text numberOfLines={1} style={styles.credit}>
        {t('stockPhotos.credit')}
      </Text>
    </View>
  );
}

const toRows = (photos: readonly StockPhoto[]) =>
  Array.from({ length: Math.ceil(photos.length / PHOTO_COLUMNS) }, (_, row) =>
    photos.slice(row * PHOTO_COLUMNS, (row + 1) * PHOTO_COLUMNS),
  );

const MARGIN = calcWidth(20);
const CREDIT = { width: 180, height: 14 };

/** Stands where photos will be. */
const SearchPhotoIcon = () => (
  <Svg width={105} height={97} viewBox="0 0 105 97" fill="none">
    <Rect x={3} y={3} width={82} height={68} rx={12} stroke={colors.lightGray1} strokeWidth={6} />
    <Circle cx={27} cy={25} r={8} fill={colors.lightGray1} />
    <Path
      d="M4 60 27 40l16 13 14-15"
      stroke={colors.lightGray1}
      strokeWidth={6}
      strokeLinejoin="round"
    />
    <Circle cx={72} cy={60} r={21} fill={colors.white} stroke={colors.lightGray1} strokeWidth={6} />
    <Path d="m87 76 14 16" stroke={colors.lightGray1} strokeWidth={9} strokeLinecap="round" />
  </Svg>
);

const selectImageAsCoverDataSet = { cy: 'select-cover-photo-image' };

interface PhotoProps {
  photo: StockPhoto;
  /** Its place among all photos, from 1: the pictures have no names. */
  number: number;
  /** In which it is asked for; it fills the room that it gets. */
  size: { width: number; height: number };
  /** Given the address of a crop in the size of a cover. */
  onSelect: (url: string) => void;
}

const Photo = memo(function Photo({ photo, number, size, onSelect }: PhotoProps) {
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

const PHOTO_COLUMNS = isWeb ? 3 : 2;
const PHOTO_GAP = calcHeight(10);
const PHOTO_RATIO = DEFAULT_IMAGE_WIDTH / DEFAULT_IMAGE_HEIGHT;

/** All that is not photo in a line of them. */
const MARGINS = calcWidth(50);

/** The size in which photos are asked for, in whole points. */
function getPhotoSize(width: number) {
  const photo = (width - MARGINS) / PHOTO_COLUMNS;
  return { width: Math.round(photo), height: Math.round(photo / PHOTO_RATIO) };
}

const styles = StyleSheet.create({
  search: { flex: 1 },
  panel: { alignItems: 'center', paddingHorizontal: MARGIN, paddingBottom: calcHeight(14) },
  // The credit stands beside the list, clear of its scroll bar.
  list: { flex: 1, marginEnd: MARGIN },
  wholeList: { flex: 1 },
  content: { paddingBottom: calcHeight(20) },
  row: {
    flexDirection: 'row',
    gap: PHOTO_GAP,
    paddingStart: MARGIN,
    paddingBottom: PHOTO_GAP,
  },
  noPhoto: { flex: 1 },
  footer: { height: calcHeight(56), alignItems: 'center', justifyContent: 'center' },
  more: { width: 'auto', paddingHorizontal: 24 },
  nothing: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: calcHeight(16) },
  // Turned around its middle, so that it runs up along the edge.
  credit: {
    position: 'absolute',
    bottom: calcHeight(120) + (CREDIT.width - CREDIT.height) / 2,
    end: (MARGIN - CREDIT.width) / 2,
    ...CREDIT,
    color: tones.secondaryText,
    fontFamily: fontFamilies.UniSans,
    fontSize: fontSizes.s12,
    lineHeight: CREDIT.height,
    transform: [{ rotate: '-90deg' }],
    pointerEvents: 'none',
  },
  tile: {
    flex: 1,
    aspectRatio: PHOTO_RATIO,
    borderRadius: 10,
    backgroundColor: colors.lightGray7,
    overflow: 'hidden',
  },
});
