type Item = { id: number };

/** What answers may still write: a field that was changed since the request left is newer. */
export const unchangedSince = <Fetched extends Item>(
  before: Record<number, Fetched>,
  now: Record<number, Fetched>,
  answers: Fetched[],
): (Partial<Fetched> & Item)[] =>
  answers.map(answer => {
    const [then, current] = [before[answer.id], now[answer.id]];
    const written: Partial<Fetched> = {};
    for (const field of Object.keys(answer) as (keyof Fetched)[]) {
      if (then?.[field] === current?.[field]) written[field] = answer[field];
    }
    return { ...written, id: answer.id };
  });
