import { createAction } from '@reduxjs/toolkit';
import { call, cancel, delay, fork, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { loadVeskHelperConfigs, trackEvent } from '@/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { navigate } from '@/core/navigation/navigate';
import { screenInFront } from '@/core/navigation/screenInFront';
import { i18n } from '@/core/texts/i18n';
import { Routes } from '@/core/routes/Routes';
import { EObjectType } from '@/data/content/records/feedRecords';
import { originSelector } from '@/data/content/saving/createOnce';
import { showFailure } from '@/data/content/saving/showFailure';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';
import { toast } from '@/ui/toasts/toast';
import { endToast } from '@/ui/toasts/toastList';
import { copyOnce } from './copyOnce';

type Organization = Pick<OrganizationRecord, 'id' | 'name'>;

interface Copy {
  workflow: string;
  item: { id: number; subject: string };
  /** Without one the copy stays in the active organization. */
  org?: Organization;
  send: (
    target: { organization: number; owner: number },
    isSameOrganization: boolean,
  ) => Promise<{ data: { clone_id: number } }>;
  type: EObjectType;
  /** All of its kind that are known, by their ids. */
  known: object;
}

/** A copy that was ready late opens when its maker wants it to. */
export const openCopy = createAction<{ vesk_id: number } | { playlist_id: number }>('OPEN_COPY');

const underWay = new Set<string>();

/** From then on the maker would wonder whether the press was heard, ms. */
const SLOW_MS = 800;

function* tellWhenSlow(text: string) {
  yield* delay(SLOW_MS);
  toast(text);
}

/** Copies a vesk, playlist or quiz for the user. A second tap on the same copy makes no second one. */
export function* copyItem({ workflow, item, org, send, type, known }: Copy): SagaGenerator<void> {
  const user = yield* select(userSelector);
  const active = yield* select(activeOrganizationSelector);
  const target = org ?? active;
  const key = `${type} ${item.id} ${target.id}`;
  if (!user || !target.id || underWay.has(key)) return;
  underWay.add(key);
  const isAskerInFront = yield* call(screenInFront);
  yield* put(loadVeskHelperConfigs());
  const veskName = item.subject || i18n.t('feedCards.untitled');
  const copying = i18n.t('copySuccessToast.underWay', { veskName });
  const notice = yield* fork(tellWhenSlow, copying);
  try {
    const to = { organization: target.id, owner: user.id };
    const origin = { ...(yield* select(originSelector(known))), organization: target.id };
    const { subject } = item;
    const id = yield* call(() =>
      copyOnce({ key, type, subject, origin, send: () => send(to, target.id === active.id) }),
    );
    const isSame = (yield* select(activeOrganizationSelector)).id === target.id;
    const copy = type === EObjectType.vesk ? { vesk_id: id } : { playlist_id: id };
    yield* put(trackEvent({ event: 'clone', props: { ...copy, inspiration_vesk: false } }));
    // There the copy leads the feed.
    const isShown = isSame && isAskerInFront();
    if (isShown) {
      const { StackName, Home } = Routes.HomeStack;
      yield* call(navigate, StackName, { screen: Home });
      yield* put(setHomeActiveTab(Tabs.FEED));
    }
    if (isSame) yield* put(loadNextPage({ reset: true }));
    const copied = {
      veskName: item.subject,
      workspaceName: isSame ? undefined : target.name,
      open: isShown ? undefined : openCopy(copy),
    };
    yield* call(() => showToast(EToastTypes.copySuccess, copied));
  } catch (error) {
    yield* call(showFailure, workflow, error, i18n.t('copySuccessToast.failed', { veskName }));
  } finally {
    yield* cancel(notice);
    endToast(copying);
    underWay.delete(key);
  }
}
