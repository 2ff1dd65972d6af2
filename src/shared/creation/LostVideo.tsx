import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { editVeskIntroVideo } from '@/data/content/open_vesk/createVeskActions';
import { findRun } from '@/data/intro_pipeline/pipeline/introRuns';
import { remakeFilm, retryIntroVideo } from '@/data/intro_pipeline/pipeline/introVideoActions';
import { useLostVideo } from '@/data/intro_pipeline/uploads/lostUploads';
import { isWeb } from '@/platform/os';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';

const { StackName, EditMedia } = Routes.EditVeskStack;

/** On phones the film lies among the drafts. */
const openStep = (veskId: number) =>
  navigate(StackName, {
    screen: EditMedia,
    params: { veskId, launchVideoEditorWithDrafts: !isWeb },
  });

/** As long as the video of the open vesk hasn't arrived: says so, and leads on. */
export function LostVideo({ onChoose = openStep }: { onChoose?: (veskId: number) => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const video = useLostVideo();
  if (!video) return null;

  const { veskId, introBefore, videoId } = video;
  const tryAgain = () => {
    const isHere = findRun(({ state }) => state.veskId === veskId) !== undefined;
    if (isHere) dispatch(retryIntroVideo());
    else if (videoId) dispatch(remakeFilm(videoId));
    // A reload has taken the file away.
    else onChoose(veskId);
  };
  return (
    <View style={styles.notice} testID="lost-video">
      <View role="alert" style={styles.line}>
        <CloudAlert size={20} color={tones.danger} />
        <Text style={styles.title}>
          {t(introBefore ? 'tellYourStory.newVideoLost' : 'tellYourStory.videoLost')}
        </Text>
      </View>
      <View style={styles.line}>
        <LinkButton
          isSingle
          fontSize={fontSizes.s14}
          label={t('support.tryAgain')}
          onPress={tryAgain}
        />
        {introBefore !== '' && (
          <LinkButton
            isSingle
            fontSize={fontSizes.s14}
            label={t('tellYourStory.keepOldVideo')}
            onPress={() => dispatch(editVeskIntroVideo({ isCancel: true }))}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    alignItems: 'center',
    marginVertical: calcHeight(8),
    paddingTop: 12,
    paddingHorizontal: 16,
    borderRadius: radii.small,
    backgroundColor: tones.dangerGround,
  },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  title: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
});
