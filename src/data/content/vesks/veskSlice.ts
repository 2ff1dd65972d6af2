import { createReducer, current } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { setIntroEnhancements } from '@/data/content/open_vesk/createVeskActions';
import { mergeEnhancements } from '@/data/content/open_vesk/mergeEnhancements';
import { mergeRecords } from '@/data/content/records/mergeRecords';
import { ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import type { Failure } from '@/core/errors/failureOf';
import * as actions from './veskActions';

/** Without an id the server hasn't got it yet. */
export type SelectedVesk = Partial<VeskRecord>;

/** The timeline editor's video of the selected vesk's intro. */
export interface SelectedVeskIntroVideo {
  video: TimelineVideo | null;
  isLoading: boolean;
  error: unknown;
}

export interface ItemLoadingState {
  isLoading: boolean;
  error: Failure | null;
}

const initialState = {
  /** The active organization has a vesk with content. */
  hasVesks: false,
  vesksMap: {} as Record<number, VeskRecord>,
  /** Late answers must not bring these back. */
  deletedVesks: {} as Record<number, true>,
  /** Only of vesks that are loading or failed to. */
  vesksLoadingStateMap: {} as Record<number, ItemLoadingState>,
  /** A copy of its own, apart from the map. */
  selectedVesk: null as SelectedVesk | null,
  /** Another number for every vesk opened or begun: tells two new vesks apart, which have no id. */
  // Kept saves of an earlier run have numbers, too.
  selectedVeskNumber: Date.now(),
  /** Ids by that number: a part that is saved late finds its vesk. */
  createdVesks: {} as Record<number, number>,
  selectedVeskIntroVideo: { video: null, isLoading: false, error: null } as SelectedVeskIntroVideo,
  /** The edit screen is being prepared. */
  isLoading: false,
};

export type VeskState = typeof initialState;

const setField = fieldSetter<VeskState>();

const startOver = (state: VeskState): VeskState => ({
  ...initialState,
  selectedVeskNumber: state.selectedVeskNumber + 1,
});

const select = (state: VeskState, vesk: SelectedVesk | null) => {
  state.selectedVesk = vesk;
  state.selectedVeskNumber += 1;
  state.selectedVeskIntroVideo = initialState.selectedVeskIntroVideo;
};

const otherSections = ({ vesk_sections = [] }: SelectedVesk, type: ESectionType) =>
  vesk_sections.filter(section => section.type !== type);

/** A vesk wherever it is: among all, and open. */
const change = (
  state: VeskState,
  veskId: number,
  changesOf: (vesk: SelectedVesk) => SelectedVesk,
) => {
  for (const vesk of [state.vesksMap[veskId], state.selectedVesk]) {
    if (vesk?.id === veskId) Object.assign(vesk, changesOf(vesk));
  }
};

export const veskReducer = createReducer(initialState, builder => {
  builder
    .addCase(actions.fetchFullVesks, (state, { payload }) => {
      for (const id of payload) state.vesksLoadingStateMap[id] = { isLoading: true, error: null };
    })
    .addCase(actions.setVesks, (state, { payload }) => {
      const vesks = payload.filter(({ id }) => !state.deletedVesks[id]);
      state.vesksMap = mergeRecords(current(state.vesksMap), vesks);
    })
    .addCase(actions.updateFeedVesk, (state, { payload: { veskId, vesk } }) => {
      change(state, veskId, () => vesk);
    })
    .addCase(actions.updateVeskSection, (state, { payload: { veskId, section } }) => {
      change(state, veskId, vesk => ({
        vesk_sections: [...otherSections(vesk, section.type), section],
        no_sections: false,
      }));
    })
    .addCase(actions.veskSectionDeleted, (state, { payload: { veskId, type } }) => {
      change(state, veskId, vesk => {
        const vesk_sections = otherSections(vesk, type);
        return { vesk_sections, no_sections: vesk_sections.length === 0 };
      });
    })
    .addCase(actions.setVesksLoadingState, (state, { payload }) => {
      for (const { veskId, isLoading, error } of payload) {
        if (isLoading || error) state.vesksLoadingStateMap[veskId] = { isLoading, error };
        else delete state.vesksLoadingStateMap[veskId];
      }
    })
    .addCase(actions.setHasVesks, setField('hasVesks'))
    .addCase(actions.deleteVesk, (state, { payload }) => {
      delete state.vesksMap[payload];
      state.deletedVesks[payload] = true;
    })
    .addCase(actions.deleteVeskFailure, (state, { payload }) => {
      delete state.deletedVesks[payload];
    })
    .addCase(setIntroEnhancements, (state, { payload: { veskId, enhancements, subtitles } }) => {
      const vesk = veskId && state.vesksMap[veskId];
      if (!vesk) return;
      vesk.extend = {
        ...vesk.extend,
        enhancements: mergeEnhancements(vesk.extend?.enhancements, enhancements),
        subtitles: subtitles ?? vesk.extend?.subtitles ?? [],
      };
    });

  builder
    .addCase(actions.setVeskToEdit, (state, { payload: { selectedVesk } }) => {
      if (selectedVesk.id === state.selectedVesk?.id) state.selectedVesk = selectedVesk;
      else select(state, selectedVesk);
    })
    .addCase(actions.newVeskCreated, (state, { payload: { veskNumber, vesk } }) => {
      state.createdVesks[veskNumber] = vesk.id;
      if (veskNumber !== state.selectedVeskNumber) return;
      state.selectedVesk = { ...vesk, ...state.selectedVesk, id: vesk.id };
    })
    .addCase(actions.updateSelectedVesk, (state, { payload }) => {
      state.selectedVesk = { ...state.selectedVesk, ...payload };
    })
    .addCase(actions.setSelectedVeskName, (state, { payload }) => {
      state.selectedVesk = { ...state.selectedVesk, subject: payload };
    })
    .addCase(actions.setSelectedVeskCover, (state, { payload }) => {
      state.selectedVesk = {
        ...state.selectedVesk,
        cover: null,
        cover_url: null,
        linked_cover_url: payload,
      };
    })
    .addCase(actions.setCreatedVeskIntroSection, (state, { payload }) => {
      const section = { ...payload, type: ESectionType.INTRO };
      state.selectedVesk = {
        ...state.selectedVesk,
        vesk_sections: [...otherSections(state.selectedVesk ?? {}, section.type), section],
      };
    })
    .addCase(actions.setSelectedVeskIntroVideo, setField('selectedVeskIntroVideo'))
    .addCase(actions.setVeskLoading, setField('isLoading'))
    .addCase(actions.cleanEditAndCreateVeskState, state => select(state, null));

  // The stored vesks are those of one user and one organization. A deletion may still be under way
  // when the user comes back.
  builder
    .addCase(switchActiveOrganization, state => ({
      ...startOver(state),
      createdVesks: state.createdVesks,
      deletedVesks: state.deletedVesks,
    }))
    .addCase(logout, startOver);
});
