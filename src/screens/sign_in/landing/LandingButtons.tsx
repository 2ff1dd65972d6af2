import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EAuthFlowType, EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { isInvitedSelector } from '@/core/activity/appActivitySelectors';
import { GenericButton } from '@/ui/buttons/GenericButton';

const signInDataSet = { cy: 'sign-in-button' };
const signUpDataSet = { cy: 'sign-up-button' };

interface Props {
  onChoice: (flow: EAuthFlowType, form: EAuthFormType) => void;
}

/** Sign in or sign up: the choice of both landings. */
export function LandingButtons({ onChoice }: Props) {
  const { t } = useTranslation();
  const isInvited = useSelector(isInvitedSelector);
  const signUpForm = isInvited ? EAuthFormType.AUTH : EAuthFormType.ACCESS_CODE;

  return (
    <View style={styles.buttons}>
      <GenericButton
        content={t('initialScreen.signIn')}
        onPress={() => onChoice(EAuthFlowType.SIGN_IN, EAuthFormType.AUTH)}
        dataSet={signInDataSet}
        style={styles.button}
      />
      <GenericButton
        content={t('initialScreen.signUp')}
        onPress={() => onChoice(EAuthFlowType.SIGN_UP, signUpForm)}
        look="outlined"
        dataSet={signUpDataSet}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12 },
  button: { width: '100%', height: 52 },
});
