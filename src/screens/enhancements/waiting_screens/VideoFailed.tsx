import { CommonActions, useNavigation } from '@react-navigation/native';
import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { fontSizes, tones } from '@/ui/theme/theme';
import { selectedVeskNumberSelector } from '@/data/content/vesks/veskSelectors';
import { filmStateOf } from '@/data/intro_pipeline/pipeline/introRuns';
import { retryIntroVideo } from '@/data/intro_pipeline/pipeline/introVideoActions';
import type { RootState } from '@/root/store/rootReducer';
import { ExpectationPage } from './ExpectationPage';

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

  return (
    <ExpectationPage
      picture={<CloudAlert size={calcWidth(56)} strokeWidth={1.5} color={tones.danger} />}
      title={t(
        isFilm
          ? 'aiExpectations.failed.film'
          : isNotUploaded
            ? 'support.uploadTitle'
            : 'mediaStatusOverlays.somethingWentWrong',
      )}
      text={t(
        `aiExpectations.failed.${isFilm ? 'filmText' : isNotUploaded ? reason : 'processing'}`,
      )}
      footer={
        <>
          {isFilm && (
            <WayOn isMain label={t('aiExpectations.failed.backToEditor')} onPress={openEditor} />
          )}
          {isNotUploaded && !isFilm && (
            <WayOn
              isMain
              dataSet={{ cy: 'AIExpectation-retry-btn' }}
              label={t('support.tryAgain')}
              onPress={() => dispatch(retryIntroVideo())}
            />
          )}
          {!isFilm && (
            <WayOn
              isMain={!isNotUploaded}
              label={t('aiExpectations.failed.chooseAnother')}
              onPress={chooseAnother}
            />
          )}
          <WayOn label={t('aiExpectations.failed.goOn')} onPress={onContinue} />
        </>
      }
    />
  );
}

interface WayProps {
  isMain?: boolean;
  label: string;
  dataSet?: Record<string, string>;
  onPress: () => void;
}

const WayOn = ({ isMain = false, label, ...props }: WayProps) =>
  isMain ? (
    <GenericButton content={label} width={226} {...props} />
  ) : (
    <LinkButton fontSize={fontSizes.s15} label={label} style={{ padding: 8 }} {...props} />
  );
