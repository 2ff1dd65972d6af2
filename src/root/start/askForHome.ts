import type { PayloadAction } from '@reduxjs/toolkit';
import { tokenRef } from '@/core/http/authorization';
import { USER_PATH } from '@/core/http/askEarly';
import type { UserLoaded } from '@/data/accounts/auth/authRecords';
import { formatActiveOrgIdFromServer } from '@/data/accounts/auth/defaultOrganization';
import type { UserRecord } from '@/data/accounts/userRecords';
import { feedReducer } from '@/data/content/feed/feedSlice';
import { toFeedRequest } from '@/data/content/feed/toFeedRequest';
import { askAhead, type EarlyCall, peekEarlyAnswer } from '@/platform/page/earlyAnswers';
import { makeEarlyCalls } from './makeFirstCalls';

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
  askAhead(firstPageOf(organization));
}

/** The same for whoever has just signed in: the organization is asked for by then. */
export function askForFeed({ payload }: PayloadAction<UserLoaded>) {
  const organization = formatActiveOrgIdFromServer(payload.user.organizations);
  if (organization && tokenRef.current)
    makeEarlyCalls(tokenRef.current, [firstPageOf(organization)]);
}

function firstPageOf(organization: number): EarlyCall {
  const request = toFeedRequest(feedReducer(undefined, { type: '' }), organization, 1);
  return { path: '/feed/', body: JSON.stringify(request) };
}
