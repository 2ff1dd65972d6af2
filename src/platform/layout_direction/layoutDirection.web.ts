export const layoutDirection = {
  isRtl: () => document.documentElement.dir === 'rtl',
  set(isRtl: boolean): boolean {
    document.documentElement.dir = isRtl ? 'rtl' : 'ltr';
    return false;
  },
};
