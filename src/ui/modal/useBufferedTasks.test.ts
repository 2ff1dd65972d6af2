import { expect, test } from '@jest/globals';
import { createTaskList } from './useBufferedTasks';

test('tasks run one by one, the oldest first, and once for each id', () => {
  const runs: string[] = [];
  const { addTask, removeTask, callNextTask } = createTaskList();
  callNextTask();
  addTask('editor', () => runs.push('camera'));
  addTask('editor', () => runs.push('gallery'));
  addTask('drafts', () => runs.push('drafts'));
  addTask('given up', () => runs.push('given up'));
  removeTask('given up');

  callNextTask();
  expect(runs).toEqual(['camera']);
  callNextTask();
  callNextTask();
  expect(runs).toEqual(['camera', 'drafts']);
});
