import { useTranslation } from 'react-i18next';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Text } from '@/ui/text/Text';
import { AINotApplicableIcon } from './AINotApplicableIcon';
import type { ResultProps } from './AIReady';
import { ExpectationPage } from './ExpectationPage';
import { textStyles } from './expectationTexts';
import { ImprovesList } from './ImprovesList';

/** The AI has understood nothing. The video itself is fine. */
export function AINotApplicable({ improves, onContinue }: ResultProps) {
  const { t } = useTranslation();
  return (
    <ExpectationPage
      footer={<GenericButton content={t('common.continue')} onPress={onContinue} width={226} />}
    >
      <AINotApplicableIcon />
      <Text style={textStyles.description}>
        {t('aiNotApplicable.description')}{' '}
        <Text style={textStyles.bold}>{t('aiNotApplicable.boldDescription')}</Text>
      </Text>
      <ImprovesList improves={improves} />
    </ExpectationPage>
  );
}
