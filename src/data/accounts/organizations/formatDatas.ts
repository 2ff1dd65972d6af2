import type { OrganizationDetails } from '@/data/accounts/userRecords';

export interface OptionList {
  title: string;
  options: unknown;
}

const NUMBERS = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/** The organization's option lists, those with a title. */
export const formatDatas = (details: Partial<OrganizationDetails>): OptionList[] =>
  NUMBERS.flatMap(number => {
    const title = details[`data${number}_title`];
    return title ? [{ title, options: details[`data${number}`] }] : [];
  });
