import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import {
  type SupportPanel as Panel,
  setSupportPanel,
} from '@/platform/support_chat/supportChatService';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Modal } from '@/ui/modal/Modal';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Input } from '@/ui/text/Input';
import { toast } from '@/ui/toasts/toast';

/** The articles of the help panel; some are opened by ids that the configuration names. */
const helpTopics = [
  { id: 'first-vesk', name: 'firstVesk' },
  { id: 'how-to-share', name: 'sharing' },
  { id: 'inviting', name: 'inviting' },
  { id: 'playlists', name: 'playlists' },
  { id: 'templates', name: 'templates' },
] as const;

/** Of what not every organization has: for who asks where it is. */
const rareTopics = [
  { id: 'restricted-data', name: 'restrictedData' },
  { id: 'communication-hub', name: 'communicationHub' },
] as const;

interface Props {
  title: string;
  text: string;
  isOpen: boolean;
  onPress: () => void;
}

/** A question that opens to its answer. */
function HelpTopic({ title, text, isOpen, onPress }: Props) {
  return (
    <View style={styles.topic}>
      <Touchable aria-expanded={isOpen} onPress={onPress} style={styles.question}>
        <Text style={styles.helpTopicTitle}>{title}</Text>
        <View style={isOpen && styles.turned}>
          <ChevronDown color={colors.primaryBlue} size={18} />
        </View>
      </Touchable>
      {isOpen && <Text style={styles.text}>{text}</Text>}
    </View>
  );
}

/** What the support chat opens: our own pages in place of the closed service's. */
export function SupportPanel() {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [isVisible, setIsVisible] = useState(false);
  const [panel, setPanel] = useState<Panel>({ kind: 'help' });
  const [topic, setTopic] = useState<string>();

  useEffect(
    () =>
      setSupportPanel(asked => {
        setPanel(asked);
        setTopic(asked.kind === 'article' ? asked.articleId : undefined);
        setIsVisible(true);
      }),
    [],
  );

  const close = () => setIsVisible(false);
  const asked = panel.kind === 'article' ? panel.articleId : undefined;
  const title = t(panel.kind === 'message' ? 'help.write' : 'help.title');
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={title}
      onBackdropPress={close}
      style={styles.screen}
    >
      <View style={[styles.card, { paddingBottom: bottom + 16 }]}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <CircleButton icon={EButtonIcon.CLOSE} onPress={close} />
        </View>
        <ScrollView
          bounces={false}
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
        >
          {panel.kind === 'message' ? (
            <SupportMessage initialText={panel.text} />
          ) : (
            <>
              {[...helpTopics, ...rareTopics.filter(({ id }) => id === asked)].map(
                ({ id, name }) => (
                  <HelpTopic
                    key={id}
                    isOpen={id === topic}
                    onPress={() => setTopic(id === topic ? undefined : id)}
                    text={t(`help.${name}.text`)}
                    title={t(`help.${name}.title`)}
                  />
                ),
              )}
              <LinkButton
                label={t('help.write')}
                onPress={() => setPanel({ kind: 'message', text: '' })}
                style={styles.write}
              />
            </>
          )}
        </ScrollView>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end', alignItems: 'center' },
  card: {
    width: 480,
    maxWidth: '100%',
    maxHeight: '88%',
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    backgroundColor: colors.white,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 20,
    paddingBottom: 8,
    paddingHorizontal: 24,
  },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s22 },
  content: { paddingHorizontal: 24, paddingBottom: 8 },
  write: { alignSelf: 'center', marginTop: 16 },
  topic: { borderBottomWidth: 1, borderBottomColor: colors.lightGray1 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, borderRadius: 8 },
  turned: { transform: [{ rotate: '180deg' }] },
  helpTopicTitle: { flex: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s16 },
  text: {
    paddingBottom: 18,
    color: colors.gray19,
    fontSize: fontSizes.s14,
    lineHeight: 1.5 * fontSizes.s14,
  },
});

/** Where the chat's composer would be: nothing here can send, so the text is the user's to take. */
function SupportMessage({ initialText }: { initialText: string }) {
  const { t } = useTranslation();
  const [text, setText] = useState(initialText);
  const copy = async () => {
    if (await setToClipboard(text)) toast(t('help.copied'));
  };
  return (
    <>
      <Text style={messageStyles.note}>{t('help.noChat')}</Text>
      <Input
        multiline
        accessibilityLabel={t('help.message')}
        onChangeText={setText}
        placeholder={t('help.message')}
        placeholderTextColor={colors.lightGray5}
        style={messageStyles.field}
        value={text}
      />
      <GenericButton
        content={t('help.copyMessage')}
        disabled={!text.trim()}
        onPress={copy}
        style={messageStyles.button}
      />
    </>
  );
}

const messageStyles = StyleSheet.create({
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
