import Trash from 'lucide-react-native/icons/trash-2';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Input } from '@/ui/text/Input';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { BaseModal } from './BaseModal';
import { BlueAndRedButtonsModal } from './BlueAndRedButtonsModal';
import { GenericModal } from './GenericModal';

const names = [
  'Question',
  'With icon',
  'Long labels',
  'One answer',
  'Own buttons',
  'Form',
  'Notice',
] as const;
type Name = (typeof names)[number];

function Examples() {
  const [open, setOpen] = useState<Name>();
  const [typed, setTyped] = useState('');
  const close = () => setOpen(undefined);
  return (
    <>
      <Example name="Open">
        {names.map(name => (
          <GenericButton key={name} content={name} onPress={() => setOpen(name)} />
        ))}
      </Example>

      <BlueAndRedButtonsModal
        isVisible={open === 'Question'}
        onClose={close}
        title="Delete this vesk?"
        titleStyles={{ color: colors.failRed }}
        description="Learners lose access to it at once. This can’t be undone."
        leftButtonLabel="Keep it"
        rightButtonLabel="Delete"
        onRightButtonClick={close}
        dataSet={{ cy: 'confirm-delete' }}
      />
      <BlueAndRedButtonsModal
        isVisible={open === 'With icon'}
        topIcon={<Trash size={40} color={colors.failRed} strokeWidth={1.5} />}
        title="Discard the draft?"
        leftButtonLabel="Discard"
        onLeftButtonClick={close}
        rightButtonLabel="Keep"
        onRightButtonClick={close}
        reverseColors
      />
      <BlueAndRedButtonsModal
        isVisible={open === 'Long labels'}
        onClose={close}
        title="Ein neues Intro wurde aufgenommen"
        description="Soll das Titelbild des Vesks aus dem neuen Intro genommen werden, oder bleibt das jetzige, das du selbst ausgesucht hast?"
        leftButtonLabel="Neues Titelbild nehmen"
        rightButtonLabel="Jetziges Titelbild behalten"
        onRightButtonClick={close}
      />
      <BlueAndRedButtonsModal
        isVisible={open === 'One answer'}
        title="Your session has ended"
        rightButtonLabel="Sign in again"
        onRightButtonClick={close}
      />
      <BaseModal
        isVisible={open === 'Own buttons'}
        onClose={close}
        title="Replace the intro?"
        description="The new video takes the place of the one you recorded."
      >
        <View style={styles.buttons}>
          <GenericButton content="Replace" width={220} onPress={close} />
          <GenericButton content="Cancel" width={220} look="plain" onPress={close} />
        </View>
      </BaseModal>
      <GenericModal
        isVisible={open === 'Form'}
        header="Create an organization"
        cancelButton={{ content: 'Cancel', onPress: close }}
        confirmButton={{ content: 'Create', onPress: close, disabled: typed === '' }}
      >
        <View style={styles.form}>
          <Input value={typed} onChangeText={setTyped} placeholder="Name" style={styles.input} />
        </View>
      </GenericModal>
      <GenericModal
        isVisible={open === 'Notice'}
        confirmButton={{ content: 'Got it', onPress: close }}
      >
        <Text style={styles.notice}>You are now a member of Acme Training.</Text>
      </GenericModal>
    </>
  );
}

export const dialogsGallery: GallerySection = { title: 'Dialogs', Examples };

const styles = StyleSheet.create({
  buttons: { gap: 8 },
  form: { padding: 24 },
  input: { padding: 14, borderRadius: 12, backgroundColor: colors.white },
  notice: { padding: 32, fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
