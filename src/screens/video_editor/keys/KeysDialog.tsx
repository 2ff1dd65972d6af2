import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { Switch } from '@/ui/form/Switch';
import { Modal } from '@/ui/modal/Modal';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { fontFamilies, radii } from '@/ui/theme/theme';
import { editorTones } from '../kit/editorTones';
import { keyNames } from './keyNames';
import { setSingleLetters, singleLetters } from './singleLetters';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

const names = Object.keys(keyNames) as Array<keyof typeof keyNames>;

/** What the keyboard can do. */
export function KeysDialog({ isVisible, onClose }: Props) {
  const { t } = useTranslation();
  const title = t('videoEditor.keys.title');
  const singleLettersLabel = t('videoEditor.keys.singleLetters');
  return (
    <Modal
      isVisible={isVisible}
      animationIn="zoomIn"
      accessibilityLabel={title}
      onBackdropPress={onClose}
      style={styles.screen}
    >
      <View style={styles.card}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <CircleButton icon={EButtonIcon.CLOSE} onPress={onClose} />
        </View>
        <View style={styles.setting}>
          <Text style={styles.meaning}>{singleLettersLabel}</Text>
          <Switch
            isOn={singleLetters.use()}
            onToggle={setSingleLetters}
            label={singleLettersLabel}
          />
        </View>
        <ScrollView contentContainerStyle={styles.list}>
          {names.map(name => (
            <View key={name} style={styles.line}>
              <Text style={styles.meaning}>{t(`videoEditor.keys.${name}`)}</Text>
              <Text style={styles.keys}>{keyNames[name]}</Text>
            </View>
          ))}
        </ScrollView>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: 760,
    maxWidth: '94%',
    maxHeight: '86%',
    padding: 24,
    borderRadius: radii.sheet,
    backgroundColor: editorTones.panel,
    ...shadows.floating,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 12,
  },
  title: { fontFamily: fontFamilies.GilroyMedium, fontSize: 19 },
  setting: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 12,
    marginBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: editorTones.line,
  },
  list: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 40 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    flexGrow: 1,
    flexBasis: 300,
    minHeight: 34,
  },
  meaning: { flexShrink: 1, fontSize: 13 },
  keys: {
    flexShrink: 0,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: editorTones.field,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: 12,
  },
});
