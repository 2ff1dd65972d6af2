import { call, race, take, type SagaGenerator } from 'typed-redux-saga';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';

/**
 * For workflows that bring records into the stores: those hold the content of one user in one
 * organization, and a late answer must not land among others.
 */
export const whileInOrganization = <Args extends unknown[]>(
  workflow: (...args: Args) => SagaGenerator<unknown>,
) =>
  function* endable(...args: Args): SagaGenerator<void> {
    yield* race({
      ended: call(workflow, ...args),
      left: take([logout, switchActiveOrganization]),
    });
  };
