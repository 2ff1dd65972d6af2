import { addUserToOrganization } from '@/data/accounts/api/accountsApi';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { currentSession } from '@/core/http/authorization';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { getInOrganization } from './organizationSlice';

/** Joins the organization of an access code and moves the app into it. A refusal is thrown. */
export async function joinOrganization(code: string) {
  const { dispatch } = coreHost();
  const session = currentSession();
  try {
    const organizationId = await addUserToOrganization(code);
    if (session !== currentSession()) return;
    leaveForHome();
    dispatch(getInOrganization({ organizationId }));
    dispatch(trackEvent({ event: 'join_new_organization' }));
  } catch (error) {
    dispatch(logError({ event: 'joinOrganization: error', error }));
    throw error;
  }
}
