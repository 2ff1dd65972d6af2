import SearchX from 'lucide-react-native/icons/search-x';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BackButton } from '@/ui/headers/BackButton';
import { Header } from '@/ui/headers/Header';
import { MessagePage } from '@/ui/page/MessagePage';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** Until the record is there. One that never comes has a way back, too. */
export function PreviewLoader({ isFailed = false }: { isFailed?: boolean }) {
  const { t } = useTranslation();
  if (isFailed) {
    return (
      <MessagePage
        headerLeft={() => <BackButton />}
        picture={
          <SearchX color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
        }
        title={t('controlPanel.notFound')}
      />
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
