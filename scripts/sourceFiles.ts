import { readdirSync, readFileSync } from 'node:fs';

export interface SourceFile {
  path: string;
  lines: string[];
}

/** The TypeScript files below these folders, tests left out. */
export function sourceFiles(...folders: string[]): SourceFile[] {
  return folders.flatMap(folder =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter(name => /\.tsx?$/.test(name) && !/\.test\.tsx?$/.test(name))
      .map(name => `${folder}/${name.replaceAll('\\', '/')}`)
      .sort()
      .map(path => ({ path, lines: readFileSync(path, 'utf8').split('\n') })),
  );
}
