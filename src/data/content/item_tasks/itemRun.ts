import type { ActionCreatorWithPayload } from '@reduxjs/toolkit';
import { nanoid } from 'nanoid/non-secure';
import { delay, put, select, spawn, type SagaGenerator } from 'typed-redux-saga';
import {
  EInProgressStatus,
  type EInProgressTask,
  type InProgressChange,
  type InProgressTaskEntry,
} from './itemTasks';
import { whileInOrganization } from './whileInOrganization';

const SHOWN_AFTER_END_MS = 5000;

interface Markers<Root> {
  selector: (
    itemId: number,
    task: EInProgressTask,
  ) => (state: Root) => InProgressTaskEntry | undefined;
  setInProgress: ActionCreatorWithPayload<InProgressChange>;
}

export interface ItemRun {
  /** False once a newer run has taken over: then this one leaves the item alone. */
  isNewest(): SagaGenerator<boolean>;
  /** The same question, and the card shows how it went. */
  end(status: 'SUCCESS' | 'ERROR'): SagaGenerator<boolean>;
}

/**
 * Marks an item's card while a cover is changed or a copy made. The newest run on the same item and
 * task owns the marker, which goes some seconds after the end.
 */
export const itemRunStarter = <Root>({ selector, setInProgress }: Markers<Root>) =>
  function* startItemRun(itemId: number, task: EInProgressTask): SagaGenerator<ItemRun> {
    const marker = { itemId, task, taskId: nanoid() };

    function* isNewest(): SagaGenerator<boolean> {
      const current = yield* select(selector(itemId, task));
      return current?.taskId === marker.taskId;
    }

    function* end(status: EInProgressStatus): SagaGenerator<boolean> {
      if (!(yield* isNewest())) return false;
      yield* put(setInProgress({ ...marker, status }));
      yield* spawn(
        whileInOrganization(function* removeMarker() {
          yield* delay(SHOWN_AFTER_END_MS);
          if (yield* isNewest()) yield* put(setInProgress({ ...marker, status: null }));
        }),
      );
      return true;
    }

    yield* put(setInProgress({ ...marker, status: EInProgressStatus.IN_PROGRESS }));
    return { isNewest, end };
  };
