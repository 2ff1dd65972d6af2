import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { RoundButton } from '@/ui/buttons/RoundButton';
import type { TouchableProps } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors, tones } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';
import { BackArrowIcon } from './BackArrowIcon';
import { useGoBack } from './useGoBack';

/** Of the one in a screen's header. */
export const backButtonDataSet = { cy: 'back-button-header' };

interface Props extends Pick<TouchableProps, 'disabled' | 'dataSet'> {
  /** Takes the place of going back. */
  onPress?: () => void;
}

const goHome = () => navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });

/** Leads back, or home from the first screen. With `onPress` it also works in dialogs. */
export const BackButton = (props: Props) =>
  props.onPress ? <BackCircle {...props} /> : <LeadingBack {...props} />;

/** Dialogs have no navigator around them. */
const LeadingBack = (props: Props) => <BackCircle {...props} onPress={useGoBack(goHome)} />;

function BackCircle({ onPress, disabled, dataSet }: Props) {
  const { t } = useTranslation();
  return (
    <RoundButton
      label={t('buttons.back')}
      dataSet={dataSet}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={disabled && styles.disabled}
    >
      <Mirrored>
        <BackArrowIcon
          width={calcWidth(40)}
          height={calcWidth(40)}
          fill={disabled ? colors.white : colors.primaryBlue}
        />
      </Mirrored>
    </RoundButton>
  );
}

const styles = StyleSheet.create({ disabled: { backgroundColor: tones.disabled } });
