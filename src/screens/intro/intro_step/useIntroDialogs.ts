import { useCallback, useMemo, useState } from 'react';

type IntroDialog =
  | 'delete'
  | 'replace'
  /** Asks before a clip takes the place of what is there. */
  | 'replaceIntro'
  | 'goBack'
  | 'draft'
  | 'powerpoint'
  | 'chromeOnly';

export interface IntroDialogs {
  isOpen: (dialog: IntroDialog) => boolean;
  show: (dialog: IntroDialog) => void;
  hide: (dialog: IntroDialog) => void;
  closeAll: () => void;
}

/** The dialogs of the step: the newest one shows, older ones come back when it has gone. */
export function useIntroDialogs(): IntroDialogs {
  const [open, setOpen] = useState<readonly IntroDialog[]>([]);
  const show = useCallback(
    (dialog: IntroDialog) => setOpen(others => [...others.filter(each => each !== dialog), dialog]),
    [],
  );
  const hide = useCallback(
    (dialog: IntroDialog) => setOpen(others => others.filter(each => each !== dialog)),
    [],
  );
  const closeAll = useCallback(() => setOpen([]), []);
  return useMemo(
    () => ({ isOpen: dialog => open.includes(dialog), show, hide, closeAll }),
    [open, show, hide, closeAll],
  );
}
