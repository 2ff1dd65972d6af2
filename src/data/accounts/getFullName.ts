import type { UserRecord } from './userRecords';

type Names = Partial<Record<'first_name' | 'last_name', UserRecord['first_name'] | null>>;

/** Either name may be missing. */
export const getFullName = ({ first_name, last_name }: Names = {}) =>
  [first_name, last_name].flatMap(name => name?.trim() || []).join(' ');
