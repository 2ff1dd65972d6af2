import { hasChoices } from '@/data/content/records/veskRecords';
import type { StoredVesk } from '../content/contentRecords';
import { hasAnswered, questionOf } from '../content/learnerRecords';
import { learnersOf, shownCountersOf } from '../content/learnersOf';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { commentsOf, dateOf, nameOf } from './comments';
import { type Asked, bar, dashboardFrame, figures, list, row } from './dashboardFrame';
import { learnerTexts } from './learnerTexts';

const pages = {
  overview: { name: 'analytics.overview.title', draw: overview },
  'answer-analysis': { name: 'analytics.answered.title', draw: answers },
  discussion: { name: 'analytics.comments.open', draw: discussion },
};

type Vesk = Readonly<StoredVesk>;
type Texts = ReturnType<typeof learnerTexts>;

/** How a vesk does: figures, answers, comments. */
export function veskDashboard(vesk: Vesk, asked: Asked, store: Store) {
  const { page = '' } = asked.params;
  const shown = Object.hasOwn(pages, page) ? (page as keyof typeof pages) : 'overview';
  const texts = learnerTexts(asked.language);
  return dashboardFrame(asked, {
    title: vesk.subject || texts.texts.untitled,
    hasHome: true,
    tabs: Object.entries(pages).map(([id, { name }]) => ({
      name: texts.t(name),
      path: `/vesks/${vesk.id}/${id}`,
      isShown: id === shown,
    })),
    content: pages[shown].draw(vesk, texts, store),
  });
}

const activeLearners = (vesk: Vesk, store: Store) =>
  learnersOf(vesk, store).flatMap(({ user, activity }) => (activity ? [{ user, activity }] : []));

const LATEST = 12;

function overview(vesk: Vesk, { lang, dashboard, count, t }: Texts, store: Store) {
  const { watched, answers: answered, comments, participants } = shownCountersOf(vesk, store);
  const latest = activeLearners(vesk, store)
    .sort((one, other) =>
      other.activity.last_interaction_date.localeCompare(one.activity.last_interaction_date),
    )
    .slice(0, LATEST)
    .map(({ user, activity }) =>
      row(escapeHtml(nameOf(user)), dateOf(activity.last_interaction_date, lang)),
    );
  return (
    figures({
      [t('analytics.header.users')]: count(participants),
      [t('analytics.views.title')]: count(watched),
      [t('analytics.answered.title')]: count(answered),
      [t('analytics.comments.title')]: count(comments),
    }) + list(dashboard.latest, latest, dashboard.nobody)
  );
}

function answers(vesk: Vesk, { dashboard, count, t }: Texts, store: Store) {
  const question = questionOf(vesk);
  if (!question) return list('', [], t('analytics.answered.missing'));
  const given = activeLearners(vesk, store).filter(hasAnswered);
  const rows = !hasChoices(question.type)
    ? given.map(({ user, activity }) =>
        row(
          escapeHtml(activity.answer_text),
          '',
          `<small><bdi>${escapeHtml(nameOf(user))}</bdi></small>`,
        ),
      )
    : question.choices.map(({ id, text, is_correct }) => {
        const chosen = given.filter(({ activity }) => activity.choice_ids.includes(id)).length;
        const mark = is_correct ? `<small>${t('analytics.marks.correct')}</small>` : '';
        return row(escapeHtml(text), count(chosen), mark + bar(chosen, given.length, is_correct));
      });
  return list(escapeHtml(question.text), rows, dashboard.noAnswers);
}

function discussion(vesk: Vesk, { lang, dashboard }: Texts, store: Store) {
  const comments = commentsOf(learnersOf(vesk, store)).map(({ user, text, at }) =>
    row(
      escapeHtml(text),
      dateOf(at, lang),
      `<small><bdi>${escapeHtml(nameOf(user))}</bdi></small>`,
    ),
  );
  return list('', comments, dashboard.noComments);
}
