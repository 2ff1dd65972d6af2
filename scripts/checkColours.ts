import { sourceFiles } from './sourceFiles.ts';
import type { SourceFile } from './sourceFiles.ts';

/** What is wholly transparent has no colour to name. */
const literal = /['"`](#[0-9a-f]{3,8}|(rgb|hsl)a?\((?![^)]*, ?0\))[^'"`]*\))['"`]/i;
/** The theme names the colours of screens. */
const free = /^src\/(ui\/theme|assets|test)\//;
/** Palettes are content that users choose from, and drawings carry the colours of their brand. */
const isOwnMatter = ({ path, lines }: SourceFile) =>
  path.endsWith('Colors.ts') || lines.some(line => line.includes("from 'react-native-svg'"));

export function findColourLiterals() {
  return sourceFiles('src')
    .filter(file => !free.test(file.path) && !isOwnMatter(file))
    .flatMap(({ path, lines }) =>
      lines.flatMap((line, i) => {
        const found = literal.exec(line);
        return found ? [`${path}:${i + 1} ${found[1]}: name it in src/ui/theme/theme.ts`] : [];
      }),
    );
}
