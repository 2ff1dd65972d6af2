import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { isIntroProcessingSelector } from '@/data/content/open_vesk/isIntroProcessing';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { deviceStorage } from '@/platform/storage/deviceStorage';

const KEY = 'videos-on-their-way';

/** Vesks whose video was being taken to the server, by whatever run of the app. */
async function read(): Promise<number[]> {
  try {
    const stored: unknown = JSON.parse((await deviceStorage.getItem(KEY)) ?? '[]');
    return Array.isArray(stored) ? stored.filter(id => typeof id === 'number') : [];
  } catch {
    return [];
  }
}

let writing = Promise.resolve();

/** Outlives a reload, which cuts the upload off: the file itself does not. */
export const markUpload = (veskId: number | null, isUnderWay: boolean) => {
  if (veskId === null) return;
  writing = writing.then(async () => {
    const others = (await read()).filter(id => id !== veskId);
    const ids = isUnderWay ? [...others, veskId] : others;
    await deviceStorage.setItem(KEY, JSON.stringify(ids)).catch(() => undefined);
  });
};

/** The open vesk has no intro because the upload of its video was cut off. */
export function useIsUploadLost() {
  const vesk = useSelector(selectedVeskSelector);
  const isProcessing = useSelector(isIntroProcessingSelector);
  const id = vesk?.id;
  const isMissing = !isProcessing && !sectionOf(vesk, ESectionType.INTRO);
  const [lost, setLost] = useState<number>();
  useEffect(() => {
    if (!id || !isMissing) return undefined;
    let isWanted = true;
    void writing.then(read).then(ids => isWanted && setLost(ids.includes(id) ? id : undefined));
    return () => {
      isWanted = false;
    };
  }, [id, isMissing]);
  return isMissing && lost !== undefined && lost === id;
}
