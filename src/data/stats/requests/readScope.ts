import { select, take } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import {
  hasActiveFeaturesSelector,
  isOrganizationLoadingSelector,
  organizationFeaturesSelector,
} from '@/data/accounts/organizations/organizationSelectors';
import { fetchOrgFailure, fetchOrgSuccess } from '@/data/accounts/organizations/organizationSlice';
import { FEATURE_FLAG_IDS } from '@/core/environment/environment';
import {
  selectedFilterAttributeValueIdsSelector,
  sharedWithFilterSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';

/**
 * The open vesk, and whether its numbers are restricted. That stands in the organization's details:
 * as long as they are unknown, only allowed data are asked for.
 */
export function* readScope() {
  while (yield* select(isOrganizationLoadingSelector)) {
    yield* take([fetchOrgSuccess, fetchOrgFailure]);
  }
  const veskId = Number(yield* select(veskIdSelector));
  const { id: orgId } = yield* select(activeOrganizationSelector);
  const isKnown = yield* select(hasActiveFeaturesSelector);
  const features = yield* select(organizationFeaturesSelector);
  const allowedDataOnly = !isKnown || features.includes(FEATURE_FLAG_IDS.OrgChart);
  return { orgId: Number(orgId), veskId, veskIds: [veskId], allowedDataOnly };
}

/** Whose numbers are counted, by the user's choice. */
export function* readFilters() {
  return {
    attributeValueIds: yield* select(selectedFilterAttributeValueIdsSelector),
    sharedWith: yield* select(sharedWithFilterSelector),
  };
}
