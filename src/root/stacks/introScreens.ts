import { lazyScreen } from '@/ui/lazy/lazyScreen';

// Steps of the creation flow, each under the name of its route.

export const AIExpectationFirst = lazyScreen(async () => {
  return (await import('@/screens/enhancements/waiting_screens/AIExpectationFirst'))
    .AIExpectationFirst;
});
export const AIExpectationSecond = lazyScreen(async () => {
  return (await import('@/screens/enhancements/waiting_screens/AIExpectationSecond'))
    .AIExpectationSecond;
});
export const VesksMagic = lazyScreen(async () => {
  return (await import('@/screens/enhancements/enhancements_screen/VesksMagic')).VesksMagic;
});
