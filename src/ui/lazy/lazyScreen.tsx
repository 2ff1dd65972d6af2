import { useCallback, useEffect, useRef, useState, type ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { useReconnect } from '@/platform/network/useReconnect';
import { restartApp } from '@/platform/restart/restartApp';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { Notice } from '@/ui/page/Notice';
import { lazyPart } from './lazyPart';

/**
 * A screen whose code is loaded when it is first opened. Menu and header around it stay; a part that
 * couldn't be loaded can be asked for again. Called at module level:
 * `const Stats = lazyScreen(() => import('./Stats').then(part => part.Stats))`.
 */
export function lazyScreen<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  let Loaded: ComponentType<Props> | undefined;
  const loadOnce = lazyPart(async () => {
    Loaded = await load();
  });

  function LazyScreen(props: Props) {
    const [status, setStatus] = useState<'loading' | 'failed' | 'ready'>(
      Loaded ? 'ready' : 'loading',
    );
    const start = useCallback(() => {
      loadOnce().then(
        () => setStatus('ready'),
        () => setStatus('failed'),
      );
    }, []);
    // Also when it has arrived since this was first drawn.
    useEffect(start, [start]);

    const startAgain = () => {
      setStatus('loading');
      start();
    };
    useReconnect(() => {
      if (status === 'failed') startAgain();
    });
    const hasRetried = useRef(false);
    const retry = () => {
      // The file can be gone with an older release, and some browsers ask only once for each.
      if (hasRetried.current) return void restartApp();
      hasRetried.current = true;
      startAgain();
    };

    if (status === 'ready' && Loaded) return <Loaded {...props} />;
    return status === 'failed' ? <LoadFailed onRetry={retry} /> : <FullScreenLoader />;
  }

  /** For what is likely to be opened next; a failure shows when it is opened. */
  const preload = () => void loadOnce().catch(() => undefined);
  return Object.assign(LazyScreen, { preload });
}

function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <Notice isFailure isWhole text={t('start.partFailed')}>
      <GenericButton onPress={onRetry} content={t('start.tryAgain')} />
    </Notice>
  );
}
