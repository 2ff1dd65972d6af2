import { useRef } from 'react';
import { useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import {
  activeOrganizationSelector,
  isContentCreatorSelector,
} from '@/data/accounts/auth/authSelectors';
import type { TooltipMethods } from '@/ui/tooltip/Tooltip';

/**
 * For the buttons that make something new: `check` shows others the hint who may do so, and leads who
 * belongs to no organization to one.
 */
export function useMayCreate() {
  const isCreator = useSelector(isContentCreatorSelector) ?? false;
  const hasOrganization = useSelector(activeOrganizationSelector).id !== undefined;
  const hint = useRef<TooltipMethods>(null);
  const check = () => {
    if (!hasOrganization) navigate(Routes.MainStack.JoinOrganization);
    else if (!isCreator) hint.current?.show();
    return isCreator;
  };
  return { hint, check, isFaded: hasOrganization && !isCreator };
}
