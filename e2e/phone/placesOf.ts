import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

export interface Frame {
  file: string;
  lineNumber: number;
  column: number;
}

/** Where in our own sources an error comes from: "src/ui/modal/Modal.tsx:12". */
export function placesOf(frames: Frame[]) {
  const script = frames.find(({ file }) => file.startsWith('.local/phone/'))?.file;
  if (!script) return [];
  const map = new SourceMap(JSON.parse(readFileSync(`${script}.map`, 'utf8')));
  return frames
    .filter(({ file }) => file === script)
    .map(({ lineNumber, column }) => map.findEntry(lineNumber - 1, column))
    .flatMap(entry => ('originalSource' in entry ? entry : []))
    .filter(({ originalSource }) => !originalSource.includes('node_modules'))
    .map(
      ({ originalSource, originalLine }) =>
        `  ${originalSource.replace(/^[./]+/, '')}:${originalLine + 1}`,
    );
}
