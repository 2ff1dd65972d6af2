import { useState } from 'react';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { EditNameInput } from './EditNameInput';
import { EditVeskNameInput } from './EditVeskNameInput';

function Examples() {
  const [name, setName] = useState('Fire drill');
  const [accepted, setAccepted] = useState(0);
  return (
    <>
      <Example name="EditNameInput" stacked>
        <EditNameInput
          value={name}
          onChangeText={setName}
          onAccept={() => setAccepted(accepted + 1)}
        />
        <Text testID="accepted">
          “{name}”, accepted {accepted} times
        </Text>
      </Example>
      <Example name="EditNameInput, longest name" stacked>
        <EditNameInput
          value="How we greet our guests in the morning!!"
          onChangeText={setName}
          onAccept={() => undefined}
        />
      </Example>
      <Example name="EditVeskNameInput" tinted>
        <EditVeskNameInput />
      </Example>
    </>
  );
}

export const nameInputsGallery: GallerySection = { title: 'Name inputs', Examples };
