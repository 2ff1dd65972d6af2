import { lazyScreen } from '@/ui/lazy/lazyScreen';

/** The signed-in app: its screens and workflows are no part of the sign-in page. */
export const MainStack = lazyScreen(async () => (await import('./MainStack')).MainStack);
