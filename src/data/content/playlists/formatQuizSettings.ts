import type { QuizSettingsRecord } from '@/data/content/records/playlistRecords';

/** A quiz shows its picture or its colours: the picture is sent only when it is the choice. */
export function formatQuizSettings(
  settings: Partial<QuizSettingsRecord>,
  hasImageBackground: boolean,
) {
  const { correct_answer_indication, show_report, background_color, background_url } = settings;
  return {
    correct_answer_indication,
    show_report,
    background_color,
    background_url,
    question_color: settings.question_color,
    background: (hasImageBackground && Number(settings.background)) || null,
  };
}
