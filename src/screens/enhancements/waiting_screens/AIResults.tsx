import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { AINotApplicableIcon } from './AINotApplicableIcon';
import { ExpectationPage } from './ExpectationPage';
import type { EImproves } from './improves';
import { ImprovesList } from './ImprovesList';

interface Props {
  improves: readonly EImproves[];
  onContinue: () => void;
}

export function AIReady({ improves, onContinue }: Props) {
  const { t } = useTranslation();
  return (
    <ExpectationPage
      picture={<VesksWordmark width={calcWidth(91)} height={calcWidth(31)} />}
      title={t('aiReady.title')}
      text={t('aiReady.description')}
      footer={
        <GenericButton
          content={t('common.continue')}
          dataSet={continueDataSet}
          onPress={onContinue}
          width={226}
        />
      }
    >
      <ImprovesList improves={improves} />
    </ExpectationPage>
  );
}

const continueDataSet = { cy: 'AIReady-continue-btn' };

/** The AI has understood nothing. The video itself is fine. */
export function AINotApplicable({ improves, onContinue }: Props) {
  const { t } = useTranslation();
  return (
    <ExpectationPage
      picture={<AINotApplicableIcon />}
      text={
        <>
          {t('aiNotApplicable.description')}{' '}
          <Text style={styles.bold}>{t('aiNotApplicable.boldDescription')}</Text>
        </>
      }
      footer={<GenericButton content={t('common.continue')} onPress={onContinue} width={226} />}
    >
      <ImprovesList improves={improves} />
    </ExpectationPage>
  );
}

const styles = StyleSheet.create({
  bold: { color: colors.text, fontFamily: fontFamilies.GilroyMedium },
});
