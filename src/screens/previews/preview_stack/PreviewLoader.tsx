import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import SearchX from 'lucide-react-native/icons/search-x';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { type Failure, failureText } from '@/core/errors/failureOf';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { useReconnect } from '@/platform/network/useReconnect';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { BackButton } from '@/ui/headers/BackButton';
import { Header } from '@/ui/headers/Header';
import { MessagePage } from '@/ui/page/MessagePage';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  failure?: Failure | null;
  onRetry?: () => void;
}

/** Until the record is there. One that never comes has a way back, too. */
export function PreviewLoader({ failure, onRetry }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const goToFeed = () => {
    dispatch(setHomeActiveTab(Tabs.FEED));
    leaveForHome();
  };
  useReconnect(() => {
    if (failure) onRetry?.();
  });
  if (failure) {
    const isGone = failure === 'gone';
    const Picture = isGone ? SearchX : CloudAlert;
    return (
      <MessagePage
        headerLeft={() => <BackButton />}
        picture={
          <Picture color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
        }
        title={t(isGone ? 'controlPanel.notFound' : failureText(failure))}
      >
        {isGone ? (
          <GenericButton content={t('veskCreated.backToMyFeed')} onPress={goToFeed} width={190} />
        ) : (
          onRetry && <GenericButton content={t('feedList.tryAgain')} onPress={onRetry} />
        )}
      </MessagePage>
    );
  }
  return (
    <View style={styles.screen}>
      <Header />
      <View style={styles.middle}>
        <ActivityIndicator
          accessibilityLabel={t('buttons.loading')}
          color={colors.primaryBlue}
          size="large"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
