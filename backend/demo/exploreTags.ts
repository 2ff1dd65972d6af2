/**
 * By these the explore tab sorts its vesks. The onboarding questions "use_cases" and "industry" have
 * them as the ids of their options.
 */
export const useCaseTags = [
  'onboarding',
  'safety',
  'compliance',
  'sales',
  'customer_service',
  'leadership',
  'product_knowledge',
  'wellbeing',
] as const;

export const industryTags = [
  'retail',
  'healthcare',
  'hospitality',
  'manufacturing',
  'logistics',
  'education',
] as const;

/** No answer of the questionnaire, but a tab that always comes first. */
export const FEATURED = 'featured';

export type UseCaseTag = (typeof useCaseTags)[number] | typeof FEATURED;
export type IndustryTag = (typeof industryTags)[number];
