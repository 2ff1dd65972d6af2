import { expect, test } from '@jest/globals';
import { switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { setIntroEnhancements } from '@/data/content/open_vesk/createVeskActions';
import type {
  IntroEnhancementRecord,
  VeskRecord,
  VeskSection,
} from '@/data/content/records/veskRecords';
import * as actions from './veskActions';
import { veskItemSelector, vesksLoadingStateMapSelector } from './veskSelectors';
import { veskReducer } from './veskSlice';

const reduce = (...list: Parameters<typeof veskReducer>[1][]) =>
  list.reduce(veskReducer, veskReducer(undefined, { type: '' }));
const section = (type: string, task_id: string | null = null) => ({ type, task_id }) as VeskSection;
const open = (selectedVesk: Partial<VeskRecord>) => actions.setVeskToEdit({ selectedVesk });

test('partial records are merged; a saved section takes the place of the old one', () => {
  const full = { id: 5, subject: 'A', vesk_sections: [section('intro'), section('question')] };
  const state = reduce(
    actions.setVesks([full]),
    actions.setVesks([{ id: 5, linked_cover_url: 'x' }]),
    actions.updateFeedVesk({ veskId: 5, vesk: { watched: 12 } }),
    actions.updateFeedVesk({ veskId: 6, vesk: { watched: 12 } }),
    actions.updateVeskSection({ veskId: 5, section: section('intro', 't') }),
  );
  expect(state.vesksMap).toEqual({
    5: {
      ...full,
      no_sections: false,
      linked_cover_url: 'x',
      watched: 12,
      vesk_sections: [section('question'), section('intro', 't')],
    },
  });
  expect(veskItemSelector(0)({ vesk: state, keptSaves: {} })).toBeNull();
});

test('new versions of the intro join the stored vesk', () => {
  const version = (id: number, enhance_type: string) =>
    ({ id, enhance_type }) as IntroEnhancementRecord;
  const stored = { enhancements: [version(1, 'original'), version(2, 'speech_enhancement')] };
  const state = reduce(
    actions.setVesks([{ id: 5, extend: { ...stored, subtitles: [] } }]),
    setIntroEnhancements({ veskId: 5, enhancements: [version(3, 'speech_enhancement')] }),
  );
  expect(state.vesksMap[5].extend?.enhancements.map(({ id }) => id)).toEqual([3, 1]);
});

test('a vesk has a loading state only while it loads or has failed', () => {
  const ended = (error: 'gone' | null) =>
    actions.setVesksLoadingState([{ veskId: 5, isLoading: false, error }]);
  const loading = actions.fetchFullVesks([5]);
  expect(reduce(loading, ended('gone')).vesksLoadingStateMap).toEqual({
    5: { isLoading: false, error: 'gone' },
  });
  const vesk = reduce(loading, ended(null));
  expect(vesk.vesksLoadingStateMap).toEqual({});
  expect(vesksLoadingStateMapSelector(5)({ vesk })).toEqual({ isLoading: false, error: null });
});

test('each vesk opened or begun has a number of its own, and keeps it while it is created', () => {
  const number = (...list: Parameters<typeof veskReducer>[1][]) =>
    reduce(...list).selectedVeskNumber;
  const begin = actions.cleanEditAndCreateVeskState();
  const record = { id: 5, subject: '', branding: { logo_url: 'logo' } } as VeskRecord;
  const created = actions.newVeskCreated({ veskNumber: number(begin), vesk: record });
  const typed = actions.setSelectedVeskName('Typed meanwhile');

  const state = reduce(begin, typed, created);
  expect(state.selectedVesk).toEqual({ ...record, subject: 'Typed meanwhile' });
  expect(number(begin, created, open({ id: 5 }))).toBe(number(begin));

  expect(reduce(begin, begin, created).selectedVesk).toBeNull();
  expect(reduce(begin, open({ id: 9 }), created).selectedVesk).toEqual({ id: 9 });
  expect(reduce(begin, switchActiveOrganization(2), created).selectedVesk).toBeNull();
});
