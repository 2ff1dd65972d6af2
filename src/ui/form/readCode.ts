/**
 * The code after a change of the hidden field. Pasted codes may hold spaces and dashes; a whole code
 * that is pasted takes the place of what was typed before it.
 */
export function readCode(before: string, changed: string, cellCount: number) {
  const clean = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '');
  const added = changed.startsWith(before) ? clean(changed.slice(before.length)) : '';
  return (added.length >= cellCount ? added : clean(changed)).slice(0, cellCount);
}
