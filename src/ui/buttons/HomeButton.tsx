import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import House from 'lucide-react-native/icons/house';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { currentRouteName } from '@/ui/headers/currentRouteName';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { RoundButton } from './RoundButton';

/** Leads home, unless the screen has its own way there. */
export function HomeButton({ onPress }: { onPress?: () => void }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();

  const goHome = () => {
    const page_title = currentRouteName(navigation);
    dispatch(trackEvent({ event: 'navigate_home', props: { page_title } }));
    navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
  };

  return (
    <RoundButton label={t('buttons.home')} onPress={() => (onPress ? onPress() : goHome())}>
      <House size={calcWidth(20)} color={colors.primaryBlue} />
    </RoundButton>
  );
}
