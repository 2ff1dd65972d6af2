/** What usage events name as their origin. */
export const CreationFlows = {
  QuizCreation: 'quiz_creation',
  VeskCreation: 'vesk_creation',
} as const;
