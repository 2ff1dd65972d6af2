import { IS_PROD } from '@/core/environment/environment';
import { settings } from '@/core/environment/settings';
import { isWeb } from '@/platform/os';

const organizationIds = (settings.timelineEditorOrganizations ?? '').split(',').map(Number);

/** The web app's timeline editor is open to some organizations only; outside production to all. */
export const hasTimelineEditor = (organizationId: number | undefined) =>
  isWeb && (!IS_PROD || organizationIds.includes(organizationId ?? NaN));
