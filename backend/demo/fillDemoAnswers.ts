/*
 * Stores one answered onboarding questionnaire, with the tags of the explore tab as its answers.
 */
import { demoUsers } from '../scenarios/demoIds';
import type { Backend } from '../server/Backend';
import type { IndustryTag, UseCaseTag } from './exploreTags';

/**
 * Typed as tags, so that an id the explore tab doesn't have fails to compile.
 */
const useCases: UseCaseTag[] = ['customer_service', 'product_knowledge'];
const industry: IndustryTag = 'retail';

/** Only Ana has answered the questions for new users. */
export function fillDemoAnswers({ store }: Backend) {
  const id = store.newId('questionnaires');
  store.questionnaires.put(id, {
    id,
    user: demoUsers.ana,
    questionnaireId: 'onboarding',
    answers: {
      use_cases: { type: 'array', value: useCases },
      industry: { type: 'string', value: industry },
    },
  });
}
