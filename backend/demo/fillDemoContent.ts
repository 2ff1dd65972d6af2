/*
 * Fills the store of a backend with the demo's vesks, playlists, quizzes and learners. The order
 * matters: learners are made for vesks that are looked up in the store, and a vesk that isn't
 * there yet would silently get none. Attributes come just before the learners, who are given
 * values from them.
 */
import { demoOrganizations, demoUsers, EXPLORE_PLAYLIST } from '../scenarios/demoIds';
import type { Backend } from '../server/Backend';
import { addDemoPlaylist, addDemoQuiz } from './addDemoPlaylists';
import { addDemoVesk } from './addDemoVesk';
import { addDemoAttributes } from './attributes';
import { clinicVesks } from './clinicVesks';
import { days, open } from './DemoVesk';
import { exploreVesks, templates } from './exploreVesks';
import { addDemoLearners } from './learners';
import { addQuizLearners } from './quizLearners';
import { quillfernPlaylists, quillfernQuizzes } from './quillfernPlaylists';
import { quillfernVesks } from './quillfernVesks';

const { vesks, quillfern, clinics, brindlewick } = demoOrganizations;
const { ana, noam, maximiliana } = demoUsers;

export function fillDemoContent(backend: Backend) {
  // The oldest first: of two made in the same minute, the later one leads every list.
  for (const vesk of quillfernVesks.toReversed()) addDemoVesk(vesk, quillfern, ana, backend);
  for (const vesk of clinicVesks.toReversed()) addDemoVesk(vesk, clinics, noam, backend);
  for (const playlist of quillfernPlaylists) addDemoPlaylist(playlist, quillfern, ana, backend);
  for (const quiz of quillfernQuizzes) addDemoQuiz(quiz, quillfern, ana, backend);

  // Both kinds belong to the same organization, with 0 in place of a user's id, but only the
  // explore vesks go into the playlist below.
  for (const vesk of [...templates, ...exploreVesks]) addDemoVesk(vesk, vesks, 0, backend);
  const explore = {
    id: EXPLORE_PLAYLIST,
    subject: 'Explore',
    age: days(300),
    vesks: exploreVesks.map(({ id }) => id),
  };
  addDemoPlaylist(explore, vesks, 0, backend);
  addWelcomePlaylist(backend);
  const attributes = addDemoAttributes(backend);
  addDemoLearners(attributes, backend);
  for (const quiz of quillfernQuizzes) {
    // An organization without attributes gives an empty list here.
    addQuizLearners(quiz, attributes.get(quillfern) ?? [], backend);
  }
}

/** A new organization finds one playlist that was made for it, and no content of its own. */
function addWelcomePlaylist(backend: Backend) {
  const subjects = [
    'What a vesk is',
    'Your first vesk in three minutes',
    'Share it with your team',
  ];
  const covers = ['bulb-poster-lagoon', 'phone-poster-day', 'bubbles-poster-dawn'] as const;
  // Subjects and covers are paired by position, so both lists need the same length: index 2 gets
  // id 363 and the third cover. The ids from 361 on must stay free elsewhere.
  const parts = subjects.map((subject, index) => {
    const demo = { id: 361 + index, subject, age: days(90), cover: covers[index] };
    const question = open('What would you like to teach first?');
    const { id } = addDemoVesk({ ...demo, question }, brindlewick, maximiliana, backend);
    // Set on the stored vesk, so it has to follow addDemoVesk.
    backend.store.vesks.change(id, { isHidden: true });
    return id;
  });
  // Made after its vesks, whose ids it lists in the order of the subjects.
  const playlist = { id: 420, subject: 'Welcome aboard', age: days(90), vesks: parts };
  addDemoPlaylist({ ...playlist, cover: 'team-lake-day' }, brindlewick, maximiliana, backend);
}
