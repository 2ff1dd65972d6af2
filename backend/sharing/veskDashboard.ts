import { hasChoices } from '@/data/content/records/veskRecords';
import type { StoredVesk } from '../content/contentRecords';
import { countersOf } from '../content/counters';
import { EAnswerState, type LearnerUser, type StoredLearner } from '../content/learnerRecords';
import { escapeHtml } from '../sites/sitePage';
import type { Store } from '../store/Store';
import { bar, dashboardFrame, figures, row } from './dashboardFrame';
import { questionOf } from './recordStep';

const pages = {
  overview: { name: 'Overview', draw: overview },
  'answer-analysis': { name: 'Answers', draw: answers },
  discussion: { name: 'Discussion', draw: discussion },
};

/** How a vesk does: figures, answers, comments. */
export function veskDashboard(
  vesk: Readonly<StoredVesk>,
  page: string,
  query: string,
  store: Store,
) {
  const shown = Object.hasOwn(pages, page) ? (page as keyof typeof pages) : 'overview';
  const learners = store.learners.all().filter(each => each.vesk === vesk.id);
  return dashboardFrame({
    title: vesk.subject || 'Vesk without a name',
    query,
    tabs: Object.entries(pages).map(([id, { name }]) => ({
      name,
      path: `/vesks/${vesk.id}/${id}`,
      isShown: id === shown,
    })),
    content: pages[shown].draw(vesk, learners, store),
  });
}

type Learners = Readonly<StoredLearner>[];

export const nameOf = ({ first_name, last_name, guest_alias }: LearnerUser) =>
  escapeHtml(`${first_name} ${last_name}`.trim() || guest_alias || 'Guest');

export const dateOf = (date: string) =>
  new Date(date).toLocaleDateString('en-GB', { day: 'numeric', month: 'short' });

const LATEST = 12;

function overview(vesk: Readonly<StoredVesk>, learners: Learners, store: Store) {
  const { watched, answers: answered, comments, participants } = countersOf(vesk, store);
  const latest = learners
    .flatMap(({ user, activity }) => (activity ? { user, activity } : []))
    .sort((one, other) =>
      other.activity.last_interaction_date.localeCompare(one.activity.last_interaction_date),
    )
    .slice(0, LATEST)
    .map(({ user, activity }) => row(nameOf(user), dateOf(activity.last_interaction_date)));
  return (
    figures({ Learners: participants, Watched: watched, Answered: answered, Comments: comments }) +
    `<section><h2>Latest learners</h2>${latest.join('') || '<p>Nobody has watched it yet.</p>'}</section>`
  );
}

function answers(vesk: Readonly<StoredVesk>, learners: Learners) {
  const question = questionOf(vesk);
  if (!question) return '<section><p>This vesk asks nothing.</p></section>';
  const given = learners.flatMap(({ user, activity }) =>
    activity && activity.answer !== EAnswerState.NOT_ANSWERED ? { user, activity } : [],
  );
  const rows = !hasChoices(question.type)
    ? given.map(({ user, activity }) =>
        row(escapeHtml(activity.answer_text), '', `<br><small>${nameOf(user)}</small>`),
      )
    : question.choices.map(({ id, text, is_correct }) => {
        const count = given.filter(({ activity }) => activity.choice_ids.includes(id)).length;
        return row(escapeHtml(text), count, bar(count, given.length, is_correct));
      });
  return `<section><h2 dir="auto">${escapeHtml(question.text)}</h2>${rows.join('') || '<p>No answers yet.</p>'}</section>`;
}

function discussion(_vesk: Readonly<StoredVesk>, learners: Learners) {
  const comments = learners
    .flatMap(({ user, comments: said }) => said.map(comment => ({ user, ...comment })))
    .sort((one, other) => other.at.localeCompare(one.at))
    .map(({ user, text, at }) =>
      row(escapeHtml(text), dateOf(at), `<br><small>${nameOf(user)}</small>`),
    );
  return `<section>${comments.join('') || '<p>No comments yet.</p>'}</section>`;
}
