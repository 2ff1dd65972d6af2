import { useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import Plus from 'lucide-react-native/icons/plus';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { elementOf } from '@/platform/page/elementOf';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import {
  cloneExistingVideo,
  loadExistingVideos,
  loadExistingVideosNextPage,
  loadVideo,
  startNewVideo,
} from '@/data/video_editor/videoEditorActions';
import {
  existingVideosHasMoreSelector,
  existingVideosLoadingErrorSelector,
  existingVideosSelector,
  isExistingVideosLoadingSelector,
} from '@/data/video_editor/videoEditorSelectors';
import { getIsChromeDesktop } from '@/platform/page/isChromeDesktop';
import { ChromeOnlyNotice } from '@/shared/media/ChromeOnlyNotice';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Touchable } from '@/ui/buttons/Touchable';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, radii, tones } from '@/ui/theme/theme';
import CopyPlus from 'lucide-react-native/icons/copy-plus';
import { dayjs } from '@/core/texts/dates';
import { fetchFullVesks } from '@/data/content/vesks/veskActions';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { RoundButton } from '@/ui/buttons/RoundButton';
import { shadows } from '@/ui/shadow/createShadow';
import { formatSeconds } from '../frame/formatSeconds';
import { FirstFrame } from './FirstFrame';

/** The next page is asked for this many pixels before the end of the last one. */
const AHEAD = 600;

/** Films that were begun, the newest first. */
export function ExistingVideos() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<VeskScreenNavigation>();
  const params = useRoute<ScreenRoute<'ExistingVideos'>>().params;
  const videos = useSelector(existingVideosSelector);
  const hasMore = useSelector(existingVideosHasMoreSelector);
  const isLoading = useSelector(isExistingVideosLoadingSelector);
  const hasFailed = useSelector(existingVideosLoadingErrorSelector) !== null;
  const [isNoticeShown, setIsNoticeShown] = useState(false);

  // Also on the way back from the editor, which has changed one of them.
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) dispatch(loadExistingVideos());
  }, [dispatch, isFocused]);

  const open = (videoId?: string, isCopy = false, isLook = false) => {
    if (!getIsChromeDesktop()) {
      setIsNoticeShown(true);
      return;
    }
    if (!videoId) dispatch(startNewVideo({}));
    else dispatch(isCopy ? cloneExistingVideo({ videoId, isLook }) : loadVideo({ videoId }));
    navigation.navigate(Routes.CreateVeskStack.VeskVideoEditor, { ...params, videoId, isCopy });
  };
  // What is some vesk's intro already stays as it is.
  const openVideo = ({ id, usedIn }: TimelineVideo) => open(id!, usedIn.length > 0, true);
  const copyVideo = ({ id }: TimelineVideo) => open(id!, true);

  const list = useRef<ScrollView>(null);
  const end = useRef<View>(null);
  const isWaitingForMore = hasMore && !isLoading && !hasFailed;
  useEffect(() => {
    if (!isWaitingForMore) return undefined;
    // Tells at once how it stands: few or no cards of a page may be left to show.
    const observer = new IntersectionObserver(
      ([{ isIntersecting }]) => {
        if (isIntersecting) dispatch(loadExistingVideosNextPage());
      },
      { root: list.current!.getScrollableNode() as Element, rootMargin: `${AHEAD}px` },
    );
    observer.observe(elementOf<Element>(end.current));
    return () => observer.disconnect();
  }, [dispatch, isWaitingForMore]);

  // As wide as its columns, so that it stands in the middle.
  const room = useContentWidth() - 2 * SPACE;
  const columns = Math.min(MOST_COLUMNS, Math.floor((room + GAP) / (CARD.width + GAP)));
  const gridWidth = columns * (CARD.width + GAP) - GAP;

  // Whoever only looked into the editor has left nothing to go on with.
  const begun = videos?.filter(({ config }) => config.duration > 0);
  const isEmpty = begun?.length === 0 && !isLoading && !hasMore && !hasFailed;
  return (
    <ScrollView ref={list} contentContainerStyle={styles.screen}>
      <View style={[styles.grid, { width: gridWidth }]}>
        <Touchable onPress={() => open()} style={styles.newCard} testID="new-video">
          <View style={styles.plus}>
            <Plus size={26} color={colors.white} strokeWidth={2.2} />
          </View>
          <Text style={styles.newLabel}>{t('videoEditor.drafts.new')}</Text>
        </Touchable>
        {begun?.map(video => (
          <DraftCard key={video.id} video={video} onOpen={openVideo} onCopy={copyVideo} />
        ))}
        {isEmpty && (
          <View style={styles.empty}>
            <Text accessibilityRole="header" aria-level={2} style={styles.newLabel}>
              {t('videoEditor.drafts.emptyTitle')}
            </Text>
            <Text style={styles.note}>{t('videoEditor.drafts.emptyText')}</Text>
          </View>
        )}
        {(isLoading || isWaitingForMore) &&
          !begun?.length &&
          [1, 2, 3].map(each => <View key={each} style={styles.ghost} />)}
      </View>
      {isLoading && Boolean(begun?.length) && <ActivityIndicator color={colors.primaryBlue} />}
      {hasFailed && (
        <View role="alert" style={styles.failed}>
          <Text style={styles.note}>{t('videoEditor.drafts.failed')}</Text>
          <GenericButton
            content={t('videoEditor.tryAgain')}
            width={180}
            onPress={() => dispatch(loadExistingVideosNextPage())}
          />
        </View>
      )}
      <View ref={end} />
      <ChromeOnlyNotice isVisible={isNoticeShown} onClose={() => setIsNoticeShown(false)} />
    </ScrollView>
  );
}

const SPACE = 32;
const GAP = 20;
const MOST_COLUMNS = 5;
const CARD = { width: 200, height: 250 };
const cardHeight = CARD.height + 52;

interface CardProps {
  video: TimelineVideo;
  onOpen: (video: TimelineVideo) => void;
  onCopy: (video: TimelineVideo) => void;
}

function DraftCard({ video, onOpen, onCopy }: CardProps) {
  const { t } = useTranslation();
  const length = formatSeconds(video.config.duration, 0);
  const date = dayjs(video.updateDate).format('D MMM YYYY');
  return (
    <View style={styles.card} testID="draft-card">
      <Pressable
        role="button"
        aria-label={t('videoEditor.drafts.card', { length, date })}
        onPress={() => onOpen(video)}
        style={state => ['hovered' in state && state.hovered === true && styles.hovered]}
      >
        <FirstFrame config={video.config} width={CARD.width} height={CARD.height} />
        <Text style={styles.length}>{length}</Text>
      </Pressable>
      <View style={styles.line}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.date}>
            {date}
          </Text>
          <UsedIn veskId={video.usedIn.at(-1)?.id} />
        </View>
        <RoundButton label={t('videoEditor.drafts.copy')} onPress={() => onCopy(video)}>
          <CopyPlus size={18} color={colors.primaryBlue} strokeWidth={1.8} />
        </RoundButton>
      </View>
    </View>
  );
}

/** Of films that look alike it tells which is which. */
function UsedIn({ veskId }: { veskId?: number }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const vesk = useSelector(veskItemSelector(veskId));
  const isMissing = veskId !== undefined && !vesk;
  useEffect(() => {
    if (isMissing) dispatch(fetchFullVesks([veskId]));
  }, [dispatch, isMissing, veskId]);
  if (!vesk) return null;
  return (
    <Text numberOfLines={1} style={styles.date}>
      {t('videoEditor.drafts.usedIn', { name: vesk.subject })}
    </Text>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', gap: 24, padding: SPACE },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  newCard: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 14,
    width: CARD.width,
    height: cardHeight,
    borderRadius: radii.card,
    backgroundColor: colors.lightBlue,
  },
  plus: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 52,
    height: 52,
    borderRadius: 26,
    backgroundColor: colors.primaryBlue,
  },
  newLabel: { fontFamily: fontFamilies.GilroyMedium, fontSize: 16 },
  ghost: {
    width: CARD.width,
    height: cardHeight,
    borderRadius: radii.card,
    backgroundColor: colors.lightGray7,
  },
  empty: { justifyContent: 'center', gap: 8, width: 300, height: cardHeight, paddingStart: 12 },
  failed: { alignItems: 'center', gap: 14 },
  note: { color: tones.secondaryText, fontSize: 14, lineHeight: 21 },
  card: {
    width: CARD.width,
    borderRadius: radii.card,
    backgroundColor: colors.white,
    overflow: 'hidden',
    ...shadows.raised,
  },
  hovered: { filter: 'brightness(0.92)' },
  length: {
    position: 'absolute',
    end: 8,
    bottom: 8,
    paddingVertical: 2,
    paddingHorizontal: 7,
    borderRadius: 6,
    backgroundColor: tones.stage,
    color: colors.white,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: 6,
    paddingStart: 14,
    paddingEnd: 8,
  },
  texts: { flexShrink: 1 },
  date: { color: tones.secondaryText, fontSize: 13 },
});
