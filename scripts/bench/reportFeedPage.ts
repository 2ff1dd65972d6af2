import { measureFeedPage } from './feedPage.ts';
import { printRow, printTitle } from './printRow.ts';

export async function reportFeedPage() {
  const page = await measureFeedPage();
  printTitle('A page of 15 into a feed of 3,000 entries');
  printRow('until all is stored', `${page.ms.toFixed(1)} ms`);
  printRow('selectors that gave something new', String(page.changed));
  printRow('the same, all entries known before', String(page.changedByKnownPage));
}
