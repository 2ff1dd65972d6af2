import { put, select, type SagaGenerator } from 'typed-redux-saga';
import { getErrorMessage } from '@/core/errors/describeError';
import { answersIdsFilterSelector } from '@/data/stats/lists/analyticsSelectors';
import { setAnswersIdsFilter } from '@/data/stats/lists/analyticsSlice';
import { ask } from '@/data/stats/requests/ask';
import { readScope } from '@/data/stats/requests/readScope';
import { drops, whileWanted } from '@/data/stats/requests/whileWanted';
import { EAggregatedFields } from '@/data/stats/statsRecords';
import { getGuestsAttribute } from './attributesApi';
import * as slice from './attributesSlice';

/** What those without an account did. */
export function* getGuestsAttributeSaga({
  payload: { currentTab },
}: ReturnType<typeof slice.getGuestsAttribute>): SagaGenerator<void> {
  yield* whileWanted(
    function* load() {
      const answerIds = yield* select(answersIdsFilterSelector);
      const place = { currentTab, isAnswersSelected: answerIds.length > 0 };
      yield* put(slice.setGuestsAttributeLoading(place));
      try {
        const { orgId, veskId, veskIds, allowedDataOnly } = yield* readScope();
        const aggregatedFields = Object.values(EAggregatedFields);
        const query = { orgId, veskIds, allowedDataOnly, answerIds, aggregatedFields };
        const attribute = yield* ask('getGuestsAttributeSaga', { orgId, veskId }, () =>
          getGuestsAttribute(query),
        );
        yield* put(slice.setGuestsAttribute({ ...place, attribute }));
      } catch (error) {
        yield* put(slice.setGuestsAttributeError({ ...place, error: getErrorMessage(error) }));
      }
    },
    action => drops('guestsAttribute')(action) || setAnswersIdsFilter.match(action),
  );
}
