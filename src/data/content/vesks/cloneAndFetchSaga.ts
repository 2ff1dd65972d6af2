import type { Task } from 'redux-saga';
import { call, cancel, fork, put, select, take } from 'typed-redux-saga';
import { activeOrganizationSelector, userIdSelector } from '@/data/accounts/auth/authSelectors';
import { loadVeskHelperConfigs } from '@/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { reported } from '@/core/workflows/reported';
import { clearCreateVeskState } from '@/data/content/open_vesk/createVeskActions';
import { showFailure } from '@/data/content/saving/showFailure';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { whileInOrganization } from '@/data/content/item_tasks/whileInOrganization';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import { setCreatedQuestion } from '@/data/content/vesk_question/veskQuestionSlice';
import { setCreatedSummary } from '@/data/content/vesk_summary/veskSummarySlice';
import { cleanEditAndCreateVeskState, cloneAndFetchVesk } from './veskActions';
import { ALL_EXTENSIONS, copyVesk, fetchVesk } from './veskApi';
import { selectedVeskNumberSelector } from './veskSelectors';
import { type OpenRequest, openVesk } from './veskToEditSagas';

/** The newest choice counts; a second tap on the same vesk makes no second copy. */
export function* takeClones() {
  let running: Task | undefined;
  let source = 0;
  while (true) {
    const action = yield* take<ReturnType<typeof cloneAndFetchVesk>>(cloneAndFetchVesk.type);
    if (running?.isRunning()) {
      if (action.payload.veskId === source) continue;
      yield* cancel(running);
    }
    source = action.payload.veskId;
    running = yield* fork(
      whileInOrganization(reported('cloneAndFetchSaga', cloneAndFetchSaga)),
      action,
    );
  }
}

/** Makes a copy of a vesk, such as a template, the vesk being created. */
function* cloneAndFetchSaga({ payload: { veskId, callback, onError } }: OpenRequest) {
  const veskNumber = yield* select(selectedVeskNumberSelector);
  let isOpen = false;
  try {
    yield* put(loadVeskHelperConfigs());
    const { id: organization } = yield* select(activeOrganizationSelector);
    const owner = yield* select(userIdSelector);
    const copy = yield* call(copyVesk, { vesk: veskId, organization, owner });
    const { data } = yield* call(fetchVesk, copy.data.clone_id, { extend: ALL_EXTENSIONS });
    yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
    if ((yield* select(selectedVeskNumberSelector)) !== veskNumber) return;
    yield* put(clearCreateVeskState());
    yield* put(cleanEditAndCreateVeskState());
    yield* call(openVesk, data);
    yield* put(setHomeActiveTab(Tabs.FEED));
    yield* put(setCreatedSummary(Boolean(sectionOf(data, ESectionType.SUMMARY))));
    yield* put(setCreatedQuestion(Boolean(sectionOf(data, ESectionType.QUESTION))));
    isOpen = true;
  } catch (error) {
    yield* call(showFailure, 'cloneAndFetchSaga', error);
  } finally {
    (isOpen ? callback : onError)?.();
  }
}
