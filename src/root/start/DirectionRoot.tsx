import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useSelector } from 'react-redux';
import { i18n } from '@/core/texts/i18n';
import { translationsAreInitializedSelector } from '@/core/activity/appActivitySelectors';
import { inBrowser } from '@/platform/os';
import { useLanguage } from './useLanguage';

/** In a browser the layout mirrors by the direction written on its outermost element. */
export function DirectionRoot({ children }: { children: ReactNode }) {
  const hasTexts = useSelector(translationsAreInitializedSelector);
  const language = useLanguage();
  const direction = inBrowser && { dir: hasTexts ? i18n.dir(language) : 'ltr' };
  return (
    <View style={styles.root} {...(direction as ViewProps)}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });
