import { industryTags, useCaseTags } from '../demo/exploreTags';

const options = (kind: 'USE_CASE' | 'INDUSTRY', tags: readonly string[]) =>
  tags.map(id => ({ id, label: `inpirationVesksTabs.${kind}.${id}` }));

/** What new users are asked; the answers choose what the explore tab shows first. */
export const onboardingQuestionnaire = {
  id: 'onboarding',
  questions: [
    { id: 'use_cases', type: 'MULTI_SELECT', options: options('USE_CASE', useCaseTags) },
    { id: 'industry', type: 'SINGLE_SELECT', options: options('INDUSTRY', industryTags) },
  ],
};
