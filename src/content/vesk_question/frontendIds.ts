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
