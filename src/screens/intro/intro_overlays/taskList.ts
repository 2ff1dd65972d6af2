interface DeferredTask {
  taskId: string;
  run: () => void;
}

export interface TaskList {
  addTask(taskId: string, run: () => void): void;
  removeTask(taskId: string): void;
  clearTasks(): void;
  /** Runs the oldest task, and forgets the others of its id. */
  callNextTask(): void;
}

export function createTaskList(): TaskList {
  let tasks: DeferredTask[] = [];
  const removeTask = (taskId: string) => {
    tasks = tasks.filter(task => task.taskId !== taskId);
  };
  return {
    addTask: (taskId, run) => void tasks.push({ taskId, run }),
    removeTask,
    clearTasks() {
      tasks = [];
    },
    callNextTask() {
      const next = tasks.shift();
      if (!next) return;
      next.run();
      removeTask(next.taskId);
    },
  };
}
