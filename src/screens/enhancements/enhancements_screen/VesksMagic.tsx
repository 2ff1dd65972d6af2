import type { StackScreenProps } from '@react-navigation/stack';
import { useDispatch } from 'react-redux';
import { Routes } from '@/core/routes/Routes';
import { saveIntroEnhancementsChanges } from '@/data/content/open_vesk/createVeskActions';
import { IntroEnhancements } from './IntroEnhancements';

type Props = StackScreenProps<Record<string, { isPrefilled?: boolean } | undefined>>;

const { FinalScreen } = Routes.CreateVeskStack;

/** The last step of a creation before the vesk is done. */
export function VesksMagic({ navigation, route }: Props) {
  const dispatch = useDispatch();
  const finish = () => {
    dispatch(saveIntroEnhancementsChanges());
    // No way leads back from the end into the steps.
    navigation.reset({ index: 0, routes: [{ name: FinalScreen }] });
  };
  return <IntroEnhancements useVimeo={route.params?.isPrefilled} onNext={finish} />;
}
