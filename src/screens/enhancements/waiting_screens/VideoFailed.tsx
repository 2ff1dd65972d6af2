import { CommonActions, useNavigation } from '@react-navigation/native';
import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontSizes, tones } from '@/ui/theme/theme';
import { selectedVeskNumberSelector } from '@/data/content/vesks/veskSelectors';
import { filmStateOf } from '@/data/intro_pipeline/pipeline/introRuns';
import { retryIntroVideo } from '@/data/intro_pipeline/pipeline/introVideoActions';
import type { RootState } from '@/root/store/rootReducer';
import { ExpectationPage } from './ExpectationPage';
import { textStyles } from './expectationTexts';

const isNotUploadedSelector = (state: RootState) =>
  state.createVesk.introMediaProcessingStatus.s3 === EIntroMediaProcessingStatus.ERROR;

/** Nobody waits for a video that won't come: it goes up once more, or another one takes its place. */
export function VideoFailed({ onContinue }: { onContinue: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isNotUploaded = useSelector(isNotUploadedSelector);
  const film = filmStateOf(useSelector(selectedVeskNumberSelector));
  const isFilm = film === 'broken' && isNotUploaded;
  const reason = film === 'refused' ? 'filmRefused' : 'upload';
  const { StackName, VeskTellYourStory, VeskVideoEditor } = Routes.CreateVeskStack;
  const chooseAnother = () => {
    const params = { isReplacing: true };
    navigate(StackName, { screen: VeskTellYourStory, params, pop: true, merge: true });
  };
  // It is still open further back, with what it was opened with.
  const openEditor = () =>
    navigation.dispatch(CommonActions.navigate({ name: VeskVideoEditor, pop: true, merge: true }));

  const retry = (
    <GenericButton
      content={t('support.tryAgain')}
      dataSet={retryDataSet}
      onPress={() => dispatch(retryIntroVideo())}
      width={226}
    />
  );
  const choose = isNotUploaded ? (
    <LinkButton
      fontSize={fontSizes.s15}
      label={t('aiExpectations.failed.chooseAnother')}
      onPress={chooseAnother}
      style={styles.link}
    />
  ) : (
    <GenericButton
      content={t('aiExpectations.failed.chooseAnother')}
      onPress={chooseAnother}
      width={226}
    />
  );
  return (
    <ExpectationPage
      footer={
        <>
          {isFilm && (
            <GenericButton
              content={t('aiExpectations.failed.backToEditor')}
              onPress={openEditor}
              width={226}
            />
          )}
          {isNotUploaded && !isFilm && retry}
          {!isFilm && choose}
          <LinkButton
            fontSize={fontSizes.s15}
            label={t('aiExpectations.failed.goOn')}
            onPress={onContinue}
            style={styles.link}
          />
        </>
      }
    >
      <CloudAlert size={calcWidth(56)} strokeWidth={1.5} color={tones.danger} />
      <Text accessibilityRole="header" style={textStyles.title}>
        {t(
          isFilm
            ? 'aiExpectations.failed.film'
            : isNotUploaded
              ? 'support.uploadTitle'
              : 'mediaStatusOverlays.somethingWentWrong',
        )}
      </Text>
      <Text style={textStyles.description}>
        {t(`aiExpectations.failed.${isFilm ? 'filmText' : isNotUploaded ? reason : 'processing'}`)}
      </Text>
    </ExpectationPage>
  );
}

const retryDataSet = { cy: 'AIExpectation-retry-btn' };

const styles = StyleSheet.create({
  link: { padding: 8 },
});
