import { useTranslation } from 'react-i18next';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { ExpectationPage } from './ExpectationPage';
import { textStyles } from './expectationTexts';
import type { EImproves } from './improves';
import { ImprovesList } from './ImprovesList';

export interface ResultProps {
  improves: readonly EImproves[];
  onContinue: () => void;
}

export function AIReady({ improves, onContinue }: ResultProps) {
  const { t } = useTranslation();
  return (
    <ExpectationPage
      footer={
        <GenericButton
          content={t('common.continue')}
          dataSet={continueDataSet}
          onPress={onContinue}
          width={226}
        />
      }
    >
      <VesksWordmark width={calcWidth(91)} height={calcWidth(31)} />
      <Text accessibilityRole="header" style={textStyles.title}>
        {t('aiReady.title')}
      </Text>
      <Text style={textStyles.description}>{t('aiReady.description')}</Text>
      <ImprovesList improves={improves} />
    </ExpectationPage>
  );
}

const continueDataSet = { cy: 'AIReady-continue-btn' };
