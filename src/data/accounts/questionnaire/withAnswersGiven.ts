import type { UserQuestionnaireRecord } from './questionnaireRecords';

/** The server's records with the answers that were given while they were on their way. */
export function withAnswersGiven(
  loaded: UserQuestionnaireRecord[],
  given: UserQuestionnaireRecord[] | null,
): UserQuestionnaireRecord[] {
  const records = [...loaded];
  for (const record of given ?? []) {
    const index = records.findLastIndex(
      ({ questionnaireId }) => questionnaireId === record.questionnaireId,
    );
    if (index < 0) records.push(record);
    else records[index] = withNewerAnswers(records[index]!, record);
  }
  return records;
}

/** What the server holds, its id above all, with the answers that the user sees. */
export const withNewerAnswers = (
  stored: UserQuestionnaireRecord,
  { answers }: UserQuestionnaireRecord,
): UserQuestionnaireRecord => ({ ...stored, answers: { ...stored.answers, ...answers } });
