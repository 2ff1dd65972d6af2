import { nanoid } from 'nanoid';
import type { Store } from '../store/Store';
import type { TaskStep } from './taskRecords';
import { requireTask, subtitlesOf, versionsOf } from './tasks';

interface Owner {
  organization: number;
  creator: number;
}

/**
 * For a copied vesk: its versions and subtitles are its own, so that no change there reaches the
 * original. What is still to come, comes for both.
 */
export function copyTask(taskId: string, owner: Owner, store: Store) {
  const task = requireTask(taskId, store);
  const task_id = nanoid(12);
  const ids = new Map<string, number>();
  const copyOf = (kind: TaskStep['kind'], id: number) => {
    const key = `${kind} ${id}`;
    if (!ids.has(key)) ids.set(key, store.newId(kind));
    return ids.get(key)!;
  };

  for (const version of versionsOf(taskId, store)) {
    const id = copyOf('media', version.id);
    store.media.put(id, { ...version, id, task_id });
  }
  for (const track of subtitlesOf(taskId, store)) {
    const id = copyOf('subtitles', track.id);
    store.subtitles.put(id, { ...track, id, task_id });
  }
  const steps = task.steps.map(step => ({
    ...step,
    id: copyOf(step.kind, step.id),
    translation: step.translation && {
      ...step.translation,
      source: copyOf('subtitles', step.translation.source),
    },
  }));
  store.tasks.put(task_id, { ...task, ...owner, id: task_id, steps });
  return task_id;
}
