let lastId = 0;

/** Marks an answer or summary card that the server hasn't stored yet: -1, -2 and so on. */
export const generateFrontendId = (): number => {
  lastId -= 1;
  return lastId;
};

/** The records as the server wants them: new ones carry no id. */
export const removeFrontendIds = <T extends { id?: number }>(
  records: T[],
): (Omit<T, 'id'> & { id?: number })[] =>
  records.map(({ id, ...rest }) => (id === undefined || id < 0 ? rest : { id, ...rest }));

/** Later versions of records that were sent: they take over the ids that the server has given. */
export function takeOverIds<T extends { id?: number }>(later: T[], sent: T[], stored: T[]): T[] {
  const ids = new Map(sent.map(({ id }, index) => [id, stored[index]?.id]));
  return later.map(record => ({ ...record, id: ids.get(record.id) ?? record.id }));
}
