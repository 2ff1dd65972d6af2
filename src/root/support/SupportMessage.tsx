import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';

/** Where the chat's composer would be: nothing here can send, so the text is the user's to take. */
export function SupportMessage({ initialText }: { initialText: string }) {
  const { t } = useTranslation();
  const [text, setText] = useState(initialText);
  const copy = async () => {
    if (await setToClipboard(text)) toast(t('help.copied'));
  };
  return (
    <>
      <Text style={styles.note}>{t('help.noChat')}</Text>
      <Input
        multiline
        accessibilityLabel={t('help.message')}
        onChangeText={setText}
        placeholder={t('help.message')}
        placeholderTextColor={colors.lightGray5}
        style={styles.field}
        value={text}
      />
      <GenericButton
        content={t('help.copyMessage')}
        disabled={!text.trim()}
        onPress={copy}
        style={styles.button}
      />
    </>
  );
}

const styles = StyleSheet.create({
  note: { color: colors.gray19, lineHeight: 1.5 * fontSizes.s14 },
  field: {
    minHeight: 120,
    marginVertical: 16,
    padding: 14,
    borderWidth: 1,
    borderColor: colors.lightGray34,
    borderRadius: 12,
    textAlignVertical: 'top',
  },
  button: { width: '100%' },
});
