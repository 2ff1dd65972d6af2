import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { languages as appLanguages } from '../src/core/texts/languages.ts';
import { sourceFiles } from './sourceFiles.ts';

const folder = 'backend/texts';
// English first: the others are held against it.
const languages = ['en', ...appLanguages.map(({ code }) => code).filter(code => code !== 'en')];

type Nested = { [key: string]: string | Nested };
/** Texts by their whole key. */
type Texts = Map<string, string>;

const called = /\bt\(\s*(['"])([\w-]+(?:\.[\w-]+)+)\1/g;
const quoted = /(['"`])([\w-]+(?:\.[\w-]+)+)\1/g;
const pluralForm = /_(zero|one|two|few|many|other)$/;

function flatten(texts: Nested, before: string): [string, string][] {
  return Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? [[`${before}.${name}`, text]] : flatten(text, `${before}.${name}`),
  );
}

function readTexts(groups: string[], language: string): Texts {
  const texts = groups.flatMap(group => {
    const file = `${folder}/${group}/${language}.json`;
    return existsSync(file) ? flatten(JSON.parse(readFileSync(file, 'utf8')), group) : [];
  });
  // An empty text counts as missing: the app shows the English one instead.
  return new Map(
    texts.filter(([, text]) => text).map(([key, text]) => [key.replace(pluralForm, ''), text]),
  );
}

/** Keys that the sources use, each with the first place that does. */
function usedKeys(groups: string[]) {
  const used = new Map<string, string>();
  for (const { path, lines } of sourceFiles('src', 'backend')) {
    lines.forEach((line, i) => {
      const keys = [
        ...[...line.matchAll(called)].map(match => match[2]),
        // Keys also travel as values, in tables of menus for example.
        ...[...line.matchAll(quoted)]
          .map(match => match[2])
          .filter(key => groups.includes(key.split('.')[0])),
      ];
      for (const key of keys) if (!used.has(key)) used.set(key, `${path}:${i + 1}`);
    });
  }
  return used;
}

const placeholders = (text = '') => (text.match(/{{\w+}}/g) ?? []).sort().join(' ');

/** Names keys that are used but not written, and those that a language lacks or fills otherwise. */
export function findMissingTexts() {
  const groups = existsSync(folder) ? readdirSync(folder) : [];
  const texts = languages.map(language => readTexts(groups, language));
  const written = new Set(texts.flatMap(ofLanguage => [...ofLanguage.keys()]));
  const all = [...written];

  const unwritten = [...usedKeys(groups)]
    // A part of a key stands for all texts below it.
    .filter(([key]) => !written.has(key) && !all.some(other => other.startsWith(`${key}.`)))
    .map(([key, place]) => `${place} ${key} has no text`);
  const unlike = all.flatMap(key => {
    const lacking = languages.filter((_, i) => !texts[i].has(key));
    if (lacking.length > 0) return [`${key} is missing in ${lacking.join(', ')}`];
    const english = placeholders(texts[0].get(key));
    const others = languages.filter((_, i) => placeholders(texts[i].get(key)) !== english);
    return others.length > 0 ? [`${key} has other placeholders in ${others.join(', ')}`] : [];
  });
  const french = [...(texts[languages.indexOf('fr')] ?? [])]
    .filter(([, text]) => / [:;?!%»]|« /.test(text))
    .map(
      ([key]) =>
        `${key}: in French a sign must not begin a line; it takes a space that doesn't break`,
    );
  return [...unwritten, ...unlike, ...french];
}
