type Item = { id: number };

/**
 * What an answer may still write: a field that was changed since the request left is newer, and a
 * record that was deleted stays away.
 */
export function unchangedSince<Fetched extends Item>(
  before: Record<number, Fetched>,
  now: Record<number, Fetched>,
  answers: (Fetched | undefined)[],
): (Partial<Fetched> & Item)[] {
  return answers.flatMap(answer => {
    if (!answer) return [];
    const [then, current] = [before[answer.id], now[answer.id]];
    if (then && !current) return [];
    const fields = Object.keys(answer) as (keyof Fetched)[];
    const writable = fields.filter(field => then?.[field] === current?.[field]);
    const written: Partial<Fetched> = {};
    for (const field of writable) written[field] = answer[field];
    return { ...written, id: answer.id };
  });
}
