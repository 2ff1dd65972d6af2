import X from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, fontSizes } from '@/ui/theme/theme';
import { EditorButton } from './EditorButton';

interface Props {
  /** Lies behind the buttons. */
  picture?: ReactNode;
  /** The way out, at the start of the upper bar. */
  onLeave: () => void;
  /** In the bar's middle, and at its end. */
  title?: ReactNode;
  action?: ReactNode;
  children: ReactNode;
}

/** What all editors of clips and photos stand on. */
export function EditorScreen({ picture, onLeave, title, action, children }: Props) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  // Buttons over a picture stand a little higher.
  const paddingBottom = bottom + (picture === undefined ? 16 : 24);
  return (
    <View style={[styles.screen, { paddingTop: top + 16, paddingBottom }]}>
      {picture}
      <EditorBar>
        <EditorButton icon={X} label={t('buttons.close')} onPress={onLeave} />
        {title}
        {action || <View style={styles.balance} />}
      </EditorBar>
      {children}
    </View>
  );
}

export const EditorBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>{children}</View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 16, justifyContent: 'space-between', backgroundColor: colors.black },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  balance: { width: 44 },
});

/** What is said in place of a picture. */
export const editorText = {
  color: colors.white,
  fontSize: fontSizes.s16,
  lineHeight: 1.4 * fontSizes.s16,
  textAlign: 'center',
} as const;
