import { call, put, select } from 'typed-redux-saga';
import { activeOrganizationSelector, userIdSelector } from '@/data/accounts/auth/authSelectors';
import { loadVeskHelperConfigs } from '@/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { screenInFront } from '@/core/navigation/screenInFront';
import { addToDrafts } from '@/data/content/drafts/draftsSlice';
import { clearCreateVeskState } from '@/data/content/open_vesk/createVeskActions';
import { showFailure } from '@/data/content/saving/showFailure';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { copyOnce } from './copyOnce';
import { openCopy } from './copyItem';
import { EObjectType } from '@/data/content/records/feedRecords';
import { originSelector } from '@/data/content/saving/createOnce';
import { sectionOf, ESectionType } from '@/data/content/records/veskRecords';
import { setCreatedQuestion } from '@/data/content/question/veskQuestionSlice';
import { setCreatedSummary } from '@/data/content/summary/veskSummarySlice';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';
import { cleanEditAndCreateVeskState } from '@/data/content/vesks/veskActions';
import { ALL_EXTENSIONS, copyVesk, fetchVesk } from '@/data/content/vesks/veskApi';
import { vesksMapSelector } from '@/data/content/vesks/veskSelectors';
import { type OpenRequest, openVesk } from '@/data/content/vesks/veskToEditSagas';

/** Sources whose copy is being made: a second tap makes no second one. */
const underWay = new Set<number>();

/** Makes a copy of a vesk, such as a template, the vesk being created. */
export function* cloneAndFetchSaga({ payload: { veskId, callback, onError } }: OpenRequest) {
  if (underWay.has(veskId)) return;
  underWay.add(veskId);
  const isAskerInFront = yield* call(screenInFront);
  let isOpen = false;
  try {
    yield* put(loadVeskHelperConfigs());
    const { id: organization } = yield* select(activeOrganizationSelector);
    const owner = yield* select(userIdSelector);
    const origin = yield* select(originSelector(yield* select(vesksMapSelector)));
    const copyId = yield* call(() =>
      copyOnce({
        key: `idea ${veskId} ${organization}`,
        type: EObjectType.vesk,
        origin,
        send: () => copyVesk({ vesk: veskId, organization, owner }),
      }),
    );
    // Until it has been finished as one's own.
    yield* put(addToDrafts(copyId));
    const { data } = yield* call(fetchVesk, copyId, { extend: ALL_EXTENSIONS });
    yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
    if (!isAskerInFront()) {
      const copied = { veskName: data.subject, open: openCopy({ vesk_id: data.id }) };
      yield* call(() => showToast(EToastTypes.copySuccess, copied));
      return;
    }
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
    underWay.delete(veskId);
    (isOpen ? callback : onError)?.();
  }
}
