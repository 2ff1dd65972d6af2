import { useState } from 'react';
import { useBufferedTasks } from '@/ui/modal/useBufferedTasks';

type IntroDialog =
  | 'delete'
  | 'replace'
  /** Asks before a clip takes the place of what is there. */
  | 'replaceIntro'
  | 'goBack'
  | 'draft'
  | 'powerpoint'
  | 'chromeOnly';

/** The dialogs of the step: the newest one shows, older ones come back when it has gone. */
export function useIntroDialogs() {
  const [open, setOpen] = useState<readonly IntroDialog[]>([]);
  const { addTask, callNextTask } = useBufferedTasks();
  const [actions] = useState(() => ({
    show: (dialog: IntroDialog) =>
      setOpen(others => [...others.filter(each => each !== dialog), dialog]),
    hide: (dialog: IntroDialog) => setOpen(others => others.filter(each => each !== dialog)),
    closeAll: () => setOpen([]),
    /** What opens next would lie under the dialog: it waits until that has gone. */
    closeBefore(openNext: () => void) {
      addTask('next', openNext);
      setOpen([]);
    },
    onModalHide: callNextTask,
  }));
  return { ...actions, isOpen: (dialog: IntroDialog) => open.includes(dialog) };
}
export type IntroDialogs = ReturnType<typeof useIntroDialogs>;
