import { useState } from 'react';

interface DeferredTask {
  taskId: string;
  run: () => unknown;
}

export function createTaskList() {
  let tasks: DeferredTask[] = [];
  const removeTask = (taskId: string) => {
    tasks = tasks.filter(task => task.taskId !== taskId);
  };
  return {
    addTask: (taskId: string, run: () => unknown) => void tasks.push({ taskId, run }),
    removeTask,
    clearTasks() {
      tasks = [];
    },
    /** Runs the oldest task, and forgets the others of its id. */
    callNextTask() {
      const next = tasks.shift();
      if (!next) return undefined;
      removeTask(next.taskId);
      return next.run();
    },
  };
}

/** What waits until a dialog has gone: give its `onModalHide` the next task. */
export const useBufferedTasks = () => useState(createTaskList)[0];
