import { isSupportedLanguage, type Language } from '@/core/texts/languages';
import type { FastifyRequest } from 'fastify';
import { translatorOf } from '../core/translations';
import { queryOf } from '../server/input';
import de from './learner_texts/de.json';
import en from './learner_texts/en.json';
import es from './learner_texts/es.json';
import fr from './learner_texts/fr.json';
import he from './learner_texts/he.json';
import pt from './learner_texts/pt.json';

const all: Record<Language, typeof en> = { de, en, es, fr, he, pt };

/** The app names the language that was chosen there where the browser's is another. */
export const languagesOf = (request: FastifyRequest) =>
  [queryOf(request).lang, request.headers['accept-language']].filter(Boolean).join();

/** The learners' pages speak the first language of the browser's list that they know. */
export function learnerTexts(accepted = '') {
  const codes = accepted.split(',').map(each => each.trim().slice(0, 2).toLowerCase());
  // Some browsers still use the old code of Hebrew.
  const lang = codes.map(code => (code === 'iw' ? 'he' : code)).find(isSupportedLanguage) ?? 'en';
  const t = translatorOf(lang);
  const player = {
    video: t('player.video'),
    play: t('player.play'),
    pause: t('player.pause'),
    position: t('player.position'),
    soundOn: t('player.soundOn'),
    soundOff: t('player.soundOff'),
    fullscreen: t('player.fullscreen'),
    exitFullscreen: t('player.exitFullscreen'),
  };
  const { dashboard, ...own } = all[lang];
  const count = (value: number) => value.toLocaleString(lang);
  return { lang, t, count, dashboard, texts: { ...own, player } };
}

export type LearnerTexts = ReturnType<typeof learnerTexts>['texts'];
