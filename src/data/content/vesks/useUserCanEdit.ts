import { useSelector } from 'react-redux';
import { isContentAdminSelector, userIdSelector } from '@/data/accounts/auth/authSelectors';

/** A vesk names its `owner`, a playlist or quiz its `creator`. */
interface OwnedItem {
  owner?: number | null;
  creator?: number | null;
}

export function useIsItemOwner(item: OwnedItem | null | undefined): boolean {
  const userId = useSelector(userIdSelector);
  const ownerId = item?.owner === undefined ? item?.creator : item.owner;
  return Boolean(userId && ownerId) && userId === ownerId;
}

export function useUserCanEdit(item: OwnedItem | null | undefined): boolean {
  const isOwner = useIsItemOwner(item);
  const isContentAdmin = useSelector(isContentAdminSelector);
  return isOwner || Boolean(isContentAdmin);
}
