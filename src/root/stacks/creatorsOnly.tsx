import { useEffect, type ComponentType } from 'react';
import { useSelector } from 'react-redux';
import { getHomeScreen, resetTo } from '@/core/navigation/navigate';
import { isContentCreatorSelector } from '@/data/accounts/auth/authSelectors';

/** Steps of a creation. Who may not create in this organization, or no more, is led home. */
export const creatorsOnly = (Steps: ComponentType) =>
  function CreatorsOnly() {
    const isCreator = useSelector(isContentCreatorSelector);
    useEffect(() => {
      if (!isCreator) resetTo([getHomeScreen()]);
    }, [isCreator]);
    return isCreator ? <Steps /> : null;
  };
