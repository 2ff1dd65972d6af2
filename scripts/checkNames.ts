import { sourceFiles } from './sourceFiles.ts';

/** Macs and Windows take names that differ only in case for one: an import there finds either file. */
export function findLikeNames() {
  const known = new Map<string, string>();
  return sourceFiles('src', 'backend', 'scripts', 'e2e').flatMap(({ path }) => {
    const module = path.replace(/(\.web)?\.tsx?$/, '');
    const key = module.toLowerCase();
    const other = known.get(key) ?? module;
    known.set(key, other);
    return other === module ? [] : [`${path}: ${other} differs only in case: rename one`];
  });
}
