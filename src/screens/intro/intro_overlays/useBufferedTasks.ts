import { useState } from 'react';
import { createTaskList } from './taskList';

/** What waits until a dialog has gone. The list lives as long as its screen. */
export const useBufferedTasks = () => useState(createTaskList)[0];
