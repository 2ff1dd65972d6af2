import { expect, jest, test } from '@jest/globals';
import { renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider, useSelector } from 'react-redux';
import { feedSagaWatcher } from '@/data/content/feed/feedSagaWatcher';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { useVeskUnderWay } from './useVeskUnderWay';
import { useVeskUploadingMediaStatus } from './useVeskUploadingMediaStatus';

jest.mock('@/ui/toasts/showToast');

const on = withCreator(feedSagaWatcher, veskSagaWatcher);
const wrapper = ({ children }: PropsWithChildren) => <Provider store={on.app}>{children}</Provider>;

function useCard(id: number) {
  const vesk = useSelector(veskItemSelector(id))!;
  useVeskUnderWay(vesk, useVeskUploadingMediaStatus(vesk));
  return vesk;
}
const showCard = (id: number) => renderHook(() => useCard(id), { wrapper });

test('a card asks once for what its list has left out of a video', async () => {
  const task_id = 'task 1';
  const version = { file_type: 'video', enhance_type: 'original', upload_status: 'done' } as const;
  on.backend.store.media.put(1, { ...({ id: 1 } as MediaRecord), ...version, task_id });
  const intro = { type: 'intro', task_id, media: null, questions: [], summary_cards: [] } as const;
  on.addVesk(1, { vesk_sections: [intro as never] });
  on.addVesk(2);
  on.dispatch(loadNextPage({}));
  await until(() => !on.state().feed.isLoading);

  const { result, unmount } = showCard(1);
  showCard(2);
  await waitFor(() => expect(result.current.extend).toBeDefined());
  unmount();
  showCard(1);
  await on.quiet();
  expect(on.sent('GET', /^\/api\/vesks\/\d+\/$/)).toHaveLength(1);
});
