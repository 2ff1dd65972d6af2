import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { setPhotoEditorModule } from '@/platform/photo_editor/photoEditorModule';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { Modal } from '@/ui/modal/Modal';

interface Session {
  uri: string;
  end: (result: { image: string; hasChanges: boolean } | null) => void;
  fail: (error: unknown) => void;
}

const PhotoEditor = lazyScreen(() => import('./PhotoEditor').then(part => part.PhotoEditor));

/** Shows the photo editor whenever a picked picture asks for it. */
export function PhotoEditorHost() {
  const { t } = useTranslation();
  const [session, setSession] = useState<Session | null>(null);
  const [isVisible, setIsVisible] = useState(false);

  useEffect(() => {
    setPhotoEditorModule({
      open: uri =>
        new Promise((resolve, reject) => {
          const close = <Value,>(settle: (value: Value) => void) => {
            return (value: Value) => {
              setIsVisible(false);
              settle(value);
            };
          };
          setSession({ uri, end: close(resolve), fail: close(reject) });
          setIsVisible(true);
        }),
    });
  }, []);

  const leave = () => session?.end(null);
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t('photoEditor.title')}
      isFullScreen
      onBackButtonPress={leave}
      onModalHide={() => !isVisible && setSession(null)}
    >
      {session && (
        <PhotoEditor
          key={session.uri}
          onError={session.fail}
          onLeave={leave}
          onSave={(image, hasChanges) => session.end({ image, hasChanges })}
          uri={session.uri}
        />
      )}
    </Modal>
  );
}
