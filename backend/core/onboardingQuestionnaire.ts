import type { TextIn, TextKey } from '@/core/texts/textKey';
import type {
  QuestionnaireQuestion,
  QuestionnaireRecord,
} from '@/data/accounts/questionnaire/questionnaireRecords';
import { industryTags, useCaseTags } from '../demo/exploreTags';
import { localAddress } from '../server/localAddress';

const ICONS = localAddress('/staticfiles/vesks-ui/questionnaires/icons');

const options = <Kind extends 'USE_CASE' | 'INDUSTRY'>(
  kind: Kind,
  tags: readonly TextIn<`inpirationVesksTabs.${Kind}`>[],
) =>
  tags.map(id => ({
    id,
    label: `inpirationVesksTabs.${kind}.${id}` as TextKey,
    icon: `${ICONS}/plain/${id}.svg`,
    icon_selected: `${ICONS}/selected/${id}.svg`,
  }));

const texts = (
  name: 'useCases' | 'industry' | 'colleagues',
): Pick<QuestionnaireQuestion, 'title' | 'description'> => ({
  title: `questionnaires.onboarding.${name}`,
  description: `questionnaires.onboarding.${name}Description`,
});

/** What new users are asked; the answers choose what the explore tab shows first. */
export const onboardingQuestionnaire: QuestionnaireRecord = {
  id: 'onboarding',
  questions: [
    {
      id: 'use_cases',
      type: 'MULTI_SELECT',
      ...texts('useCases'),
      options: options('USE_CASE', useCaseTags),
      isSkippable: true,
      allowCustomValue: true,
      hubspotSyncField: 'vesks_use_cases',
      hubspotSyncObject: 'user',
    },
    {
      id: 'industry',
      type: 'SINGLE_SELECT',
      ...texts('industry'),
      options: options('INDUSTRY', industryTags),
      canGoBack: true,
      isSkippable: true,
      allowCustomValue: true,
      hubspotSyncField: 'industry',
      hubspotSyncObject: 'company',
    },
    {
      id: 'colleagues',
      type: 'BOOLEAN',
      ...texts('colleagues'),
      canGoBack: true,
      isSkippable: true,
    },
  ],
};
