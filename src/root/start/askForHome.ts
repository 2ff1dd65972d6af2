import { USER_PATH } from '@/core/http/askEarly';
import { formatActiveOrgIdFromServer } from '@/data/accounts/auth/defaultOrganization';
import type { UserRecord } from '@/data/accounts/userRecords';
import { feedReducer } from '@/data/content/feed/feedSlice';
import { toFeedRequest } from '@/data/content/feed/toFeedRequest';
import { askAhead, peekEarlyAnswer } from '@/platform/page/earlyAnswers';

/**
 * A first start would wait for the home's first answers one after the other, as no earlier one has told
 * what to ask for. With this they are under way before the home is drawn.
 */
export async function askForHome() {
  const answer = await peekEarlyAnswer(USER_PATH);
  if (!answer?.response.ok) return;
  const { organizations }: Partial<UserRecord> = JSON.parse(answer.text);
  const organization = formatActiveOrgIdFromServer(organizations);
  if (!organization) return;
  askAhead({ path: `/organizations/${organization}/` });
  const request = toFeedRequest(feedReducer(undefined, { type: '' }), organization, 1);
  askAhead({ path: '/feed/', body: JSON.stringify(request) });
}
