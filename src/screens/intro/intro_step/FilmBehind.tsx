import isEqual from 'fast-deep-equal';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { introRunSelector } from '@/data/content/intro/introRun';
import {
  selectedVeskIdSelector,
  selectedVeskVideoSelector,
} from '@/data/content/vesks/veskSelectors';
import { findRun } from '@/data/intro_pipeline/pipeline/introRuns';
import { remakeFilm } from '@/data/intro_pipeline/pipeline/introVideoActions';
import { readVideo } from '@/data/video_editor/lifecycle/readVideo';
import { getVideoContent } from '@/data/video_editor/lifecycle/videoContent';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { getExportedVideoService } from '@/data/video_editor/videoServices';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Text } from '@/ui/text/Text';
import { fontSizes } from '@/ui/theme/theme';

const contentOf = ({ config }: { config: TimelineVideoConfig }) => ({
  ...getVideoContent({ config, usedIn: [], isDraft: true }).config,
  film: undefined,
});

/** Whether the timeline video has been changed since the vesk's film was ordered. */
async function isFilmBehind(veskId: number | null, videoId: string) {
  const video = await readVideo(videoId);
  const film = video?.config.film;
  const isOrdered = film?.veskId === veskId;
  const made =
    findRun(({ state }) => state.veskId === veskId)?.video.timelineVideo ??
    (isOrdered ? (await getExportedVideoService(film.exportId)).data.exportedVideo : undefined);
  return Boolean(video && made?.config) && !isEqual(contentOf(made!), contentOf(video!));
}

/** Learners see the film as it was when it was made: says so, and makes it again. */
export function FilmBehind() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isInFront = useScreenFocus();
  const veskId = useSelector(selectedVeskIdSelector);
  const videoId = useSelector(selectedVeskVideoSelector)?.id;
  const introRun = useSelector(introRunSelector);
  const key = videoId && isInFront ? `${videoId} ${introRun}` : undefined;
  const found = useLoaded(key, () => isFilmBehind(veskId, videoId!));
  if (!videoId || !found?.value || found.key !== key) return null;
  return (
    <View style={styles.notice}>
      <Text role="status" style={styles.text}>
        {t('tellYourStory.changesMissing')}
      </Text>
      <LinkButton
        isSingle
        fontSize={fontSizes.s15}
        label={t('tellYourStory.takeChanges')}
        onPress={() => dispatch(remakeFilm(videoId))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center' },
  text: { fontSize: fontSizes.s15, textAlign: 'center' },
});
