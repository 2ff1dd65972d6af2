import { useTranslation } from 'react-i18next';
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';
import { EndPill, type EndPillProps } from './PillButton';

interface ContinueButtonProps extends EndPillProps {
  /** Design height. */
  height?: number;
}

/** Leads on to the next step, or saves the last one. */
export function ContinueButton({ content, height = 47, style, ...props }: ContinueButtonProps) {
  const { t } = useTranslation();
  const color = props.disabled ? tones.disabled : colors.primaryBlue;
  return (
    <EndPill
      content={content || t('common.continue')}
      renderedIcon={<ArrowRight size={calcWidth(14)} strokeWidth={2.5} color={color} />}
      style={[{ height: calcHeight(height) }, style]}
      {...props}
    />
  );
}

interface Props extends Omit<ContinueButtonProps, 'onPress'> {
  /** While editing: go back once after saving, unless `navigateToOnEditSave` says otherwise. */
  handleGoBack?: boolean;
  onDynamicPress?: (isEditing: boolean) => void;
  /** A route, or "fromMarkCorrectAnswer": two screens back. */
  navigateToOnEditSave?: string;
}

const isEditingSelector = (state: { vesk?: { selectedVesk: unknown } }) =>
  Boolean(state.vesk?.selectedVesk);

/** Leads on while a vesk is created, saves and leaves while one is edited. */
export function DynamicContinueButton({
  handleGoBack = true,
  onDynamicPress,
  navigateToOnEditSave,
  ...props
}: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isEditing = useSelector(isEditingSelector);

  if (!isEditing) return <ContinueButton {...props} onPress={() => onDynamicPress?.(false)} />;

  const save = () => {
    // The second of two fast taps would leave a second screen.
    if (!navigation.isFocused()) return;
    onDynamicPress?.(true);
    if (navigateToOnEditSave === 'fromMarkCorrectAnswer') navigation.dispatch(StackActions.pop(2));
    else if (navigateToOnEditSave) navigation.navigate(navigateToOnEditSave);
    else if (handleGoBack) navigation.goBack();
  };
  return <ContinueButton {...props} content={t('common.save')} disabled={false} onPress={save} />;
}
