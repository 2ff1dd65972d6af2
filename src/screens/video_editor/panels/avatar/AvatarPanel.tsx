import ImagePlus from 'lucide-react-native/icons/image-plus';
import MessageCircle from 'lucide-react-native/icons/message-circle';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { toast } from '@/ui/toasts/toast';
import { useEditorStore } from '../../edits/editorStore';
import { editorTones } from '../../kit/editorTones';
import { FileButton, PanelButton } from '../PanelButton';
import { panelStyles } from '../panelStyles';
import { addTalkingPicture } from './addTalkingPicture';

/** Letters; about a minute. */
const LONGEST = 800;

/** A picture and a text become somebody who talks. */
export function AvatarPanel() {
  const { t } = useTranslation();
  const store = useEditorStore();
  const [picture, setPicture] = useState<{ file: File; url: string } | null>(null);
  const [text, setText] = useState('');
  useEffect(() => () => URL.revokeObjectURL(picture?.url ?? ''), [picture]);

  const add = async () => {
    if (!picture) return;
    try {
      await addTalkingPicture(store, picture.file, text.trim());
      setText('');
    } catch {
      toast(t('videoEditor.files.unreadable', { name: picture.file.name }));
    }
  };

  return (
    <ScrollView contentContainerStyle={panelStyles.panel}>
      {picture && <img alt={picture.file.name} src={picture.url} style={pictureStyle} />}
      <FileButton
        isQuiet
        label={t(`videoEditor.avatar.${picture ? 'otherPicture' : 'picture'}`)}
        icon={ImagePlus}
        accept="image/png,image/jpeg,image/webp"
        onFiles={([file]) => file && setPicture({ file, url: URL.createObjectURL(file) })}
        inputTestID="avatar-picture"
      />
      <Text style={panelStyles.hint}>{t('videoEditor.avatar.pictureHint')}</Text>
      <Text nativeID="avatar-text" style={panelStyles.title}>
        {t('videoEditor.avatar.text')}
      </Text>
      <Input
        multiline
        accessibilityLabelledBy="avatar-text"
        maxLength={LONGEST}
        value={text}
        onChangeText={setText}
        style={styles.text}
        testID="avatar-text"
      />
      <PanelButton
        label={t('videoEditor.avatar.make')}
        icon={MessageCircle}
        disabled={!picture || !text.trim()}
        onPress={() => void add()}
        testID="make-avatar"
      />
      <Text style={panelStyles.hint}>{t('videoEditor.avatar.hint')}</Text>
    </ScrollView>
  );
}

const pictureStyle = {
  width: '100%',
  height: 200,
  marginBottom: 12,
  borderRadius: 12,
  objectFit: 'contain',
  background: editorTones.field,
} as const;

const styles = StyleSheet.create({
  text: {
    height: 110,
    marginBottom: 12,
    padding: 12,
    borderRadius: 10,
    backgroundColor: editorTones.field,
    fontSize: 14,
    lineHeight: 20,
    textAlignVertical: 'top',
  },
});
