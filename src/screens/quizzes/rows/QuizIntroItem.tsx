import Plus from 'lucide-react-native/icons/plus';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import type { SelectedVeskEntry } from '@/data/content/open_playlist/createPlaylistSlice';
import { cleanEditAndCreateVeskState, fetchFullVesks } from '@/data/content/vesks/veskActions';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { lookForLostVideos, useIsVideoLost } from '@/data/intro_pipeline/uploads/lostUploads';
import { Touchable } from '@/ui/buttons/Touchable';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, tones } from '@/ui/theme/theme';
import { OptionsButton } from './OptionsButton';
import { rowStyles } from './rowStyles';

const QuizIntroItemDataSet = { cy: 'quiz-intro-item-button' };

interface Props {
  vesk?: SelectedVeskEntry;
  image?: string | null;
  isOwner: boolean;
}

const { StackName, QuizTellYourStory: screen } = Routes.CreateQuizStack;

/** The intro of the quiz in work, or the way to one. */
export function QuizIntroItem({ vesk, image, isOwner }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const label = t('createQuizStack.editQuiz.intro');
  const record = useSelector(veskItemSelector(vesk?.id));
  const isFilmLost = useIsVideoLost(record);
  useEffect(lookForLostVideos, []);
  // No list has loaded it, or the film may have arrived since.
  const askedId = !record || isFilmLost ? vesk?.id : undefined;
  useEffect(() => {
    if (askedId) dispatch(fetchFullVesks([askedId]));
  }, [dispatch, askedId]);

  const add = () => {
    dispatch(cleanEditAndCreateVeskState());
    navigate(StackName, { screen });
  };
  const edit = () =>
    navigate(StackName, { screen, params: { isEditMode: true, veskId: vesk?.id } });

  if (!vesk) {
    return (
      <Touchable
        accessibilityLabel={t('createQuizStack.editQuiz.addIntro')}
        onPress={add}
        style={rowStyles.card}
      >
        <View style={[styles.picture, styles.add]}>
          <Plus color={colors.white} size={calcWidth(25)} />
        </View>
        <Text numberOfLines={1} style={rowStyles.name}>
          {label}
        </Text>
      </Touchable>
    );
  }
  return (
    <View style={rowStyles.card}>
      <View style={styles.picture}>{image ? <Picture uri={image} /> : null}</View>
      <Text numberOfLines={1} style={[rowStyles.name, isFilmLost && styles.lost]}>
        {isFilmLost ? t('tellYourStory.videoLost') : label}
      </Text>
      {isOwner && <OptionsButton dataSet={QuizIntroItemDataSet} name={label} onEdit={edit} />}
    </View>
  );
}

const SIZE = calcWidth(39);

const styles = StyleSheet.create({
  picture: {
    width: SIZE,
    height: SIZE,
    marginStart: -calcWidth(4),
    borderRadius: 10,
    backgroundColor: colors.gray17,
    overflow: 'hidden',
  },
  lost: { color: tones.danger },
  add: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.primaryBlue },
});
