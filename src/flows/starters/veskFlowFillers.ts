import { coreHost } from '@/core/host/host';
import { resetTo } from '@/core/navigation/navigate';
import {
  setVeskIntroEdited,
  setVeskIntroEnhancementsEdited,
  setVeskQuestionEdited,
  setVeskSummaryEdited,
} from '@/data/content/open_vesk/createVeskActions';
import { cloneAndFetchVesk, fetchVeskToEditRequest } from '@/data/content/vesks/veskActions';
import { getCreateRoutes, getEditRoutes, type EDeepLinkSection } from './stepRoutes';

/** Copies a vesk and opens the creation flow on the copy. Nothing opens when the copy fails. */
export function fillCreateVeskFlow(
  veskId: number,
  section: EDeepLinkSection,
  onError?: () => void,
) {
  const { dispatch } = coreHost();
  const open = () => {
    dispatch(setVeskIntroEdited(true));
    dispatch(setVeskQuestionEdited(true));
    dispatch(setVeskSummaryEdited(true));
    dispatch(setVeskIntroEnhancementsEdited(true));
    resetTo(getCreateRoutes(section));
  };
  dispatch(cloneAndFetchVesk(veskId, open, onError));
}

/** Loads a vesk and opens its edit flow at a section. */
function fillEditVeskFlow(veskId: number, section: EDeepLinkSection) {
  coreHost().dispatch(
    fetchVeskToEditRequest(veskId, () => resetTo(getEditRoutes(section, veskId))),
  );
}

const EDeepLinkContentType = { VESK: 'vesk' } as const;
const EDeepLinkMessageType = { EDIT: 'edit', CREATE: 'create' } as const;

export const deepLinkFlowHandlers = {
  [EDeepLinkContentType.VESK]: {
    [EDeepLinkMessageType.CREATE]: fillCreateVeskFlow,
    [EDeepLinkMessageType.EDIT]: fillEditVeskFlow,
  },
};
