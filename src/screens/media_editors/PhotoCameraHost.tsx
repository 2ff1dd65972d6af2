import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { setCameraScreen } from '@/platform/media_picker/cameraScreen';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { Modal } from '@/ui/modal/Modal';

interface Session {
  end: (photo: Blob | null) => void;
  fail: (error: unknown) => void;
}

const PhotoCamera = lazyScreen(() => import('./PhotoCamera').then(part => part.PhotoCamera));

/** The camera app of the phone app in a browser. */
export function PhotoCameraHost() {
  const { t } = useTranslation();
  const [session, setSession] = useState<Session | null>(null);

  useEffect(() => {
    setCameraScreen(() =>
      new Promise<Blob | null>((end, fail) => setSession({ end, fail })).finally(() =>
        setSession(null),
      ),
    );
  }, []);

  return (
    <Modal
      isVisible={session !== null}
      accessibilityLabel={t('common.photo')}
      isFullScreen
      onBackButtonPress={() => session?.end(null)}
    >
      {session && <PhotoCamera onError={session.fail} onPhoto={session.end} />}
    </Modal>
  );
}
