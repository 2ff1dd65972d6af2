import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { languages, type Language } from '@/core/texts/languages';

/** backend/texts/<first part of the key>/<language>.json */
const folder = resolve('backend/texts');

type Texts = Record<string, unknown>;
const read = new Map<string, { changed: number; texts: Texts }>();

/** All texts of the app, `{en: {translation: {common: {...}}}}`; changed files are read anew. */
export function readTranslations() {
  const groups = readdirSync(folder).sort();
  return Object.fromEntries(
    languages.map(({ code }) => {
      const entries = groups.map(group => [group, readTexts(join(folder, group, `${code}.json`))]);
      return [code, { translation: Object.fromEntries(entries) as Texts }];
    }),
  );
}

/** Texts of the app by their keys, for the pages around it. */
export const translatorOf = (language: Language) => (key: string) => {
  const [group, ...parts] = key.split('.');
  const texts: unknown = readTexts(join(folder, group, `${language}.json`));
  return String(parts.reduce((found, part) => (found as Texts | undefined)?.[part], texts) ?? key);
};

function readTexts(path: string): Texts {
  if (!existsSync(path)) return {};
  const known = read.get(path);
  const changed = statSync(path).mtimeMs;
  if (known?.changed === changed) return known.texts;
  try {
    const texts = JSON.parse(readFileSync(path, 'utf8')) as Texts;
    read.set(path, { changed, texts });
    return texts;
  } catch (error) {
    // Half a file, while somebody writes it: the last whole one serves until then.
    console.error(`${path}: ${error instanceof Error ? error.message : error}`);
    return known?.texts ?? {};
  }
}
