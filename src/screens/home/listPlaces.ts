import { Tabs } from '@/core/home_state/homeScreenSlice';
import { createListPlace } from '@/shared/cards/grid/listPlace';

/** Only the tab in front is mounted: the other one finds its list where it was. */
export const listPlaces = {
  [Tabs.FEED]: createListPlace(),
  [Tabs.EXPLORE]: createListPlace(),
};
