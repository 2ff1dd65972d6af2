import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { dayjs } from '@/core/texts/dates';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { isWeb } from '@/platform/os';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { Header } from '@/ui/headers/Header';
import { RefreshButton } from '@/ui/refresh/RefreshButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { VeskSettings } from './VeskSettings';

interface Props {
  veskId: number;
  onRefresh: () => void;
}

/** Says who made the vesk, and when. */
export function VeskScreenHeader({ veskId, onRefresh }: Props) {
  const dispatch = useDispatch();
  const goBackHome = () => {
    dispatch(log({ event: 'VeskScreen.goBackHome', data: { veskId } }));
    navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
  };
  return (
    <Header
      withShadow
      headerLeft={() => <HomeButton onPress={goBackHome} />}
      title={() => <Origin veskId={veskId} />}
      headerRight={() => (
        <View style={styles.tools}>
          {isWeb && <RefreshButton onPress={onRefresh} />}
          <VeskSettings veskId={veskId} />
        </View>
      )}
    />
  );
}

function Origin({ veskId }: { veskId: number }) {
  const { t } = useTranslation();
  const vesk = useSelector(veskItemSelector(veskId));
  const madeAt = vesk?.created_at && dayjs(vesk.created_at).format('DD MMMM, YYYY');
  return (
    <View style={styles.origin}>
      {/* Some vesks have lost their owner. */}
      {!!vesk?.owner_name && (
        <Text numberOfLines={2} style={styles.owner}>
          {`${t('veskScreen.createdBy')} ${vesk.owner_name}`}
        </Text>
      )}
      {!!madeAt && <Text style={styles.date}>{madeAt}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', gap: calcWidth(10) },
  origin: { flexShrink: 1, alignItems: 'center', gap: 2 },
  owner: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15, textAlign: 'center' },
  date: { color: tones.secondaryText, fontSize: fontSizes.s14 },
});
