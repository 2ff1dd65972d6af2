import { useState } from 'react';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { PhoneNumberInput } from './PhoneNumberInput';

function Examples() {
  const [phone, setPhone] = useState('');
  const [isValid, setIsValid] = useState(false);
  const [refused, setRefused] = useState('+44 7400 12');
  return (
    <>
      <Example name="PhoneNumberInput">
        <PhoneNumberInput
          isEditMode
          label="Phone number"
          phoneNumber={phone}
          onPhoneNumberChange={setPhone}
          onValidationChange={setIsValid}
        />
        <Text testID="phone">{`“${phone}” is ${isValid ? 'complete' : 'not complete'}`}</Text>
      </Example>
      <Example name="PhoneNumberInput with an error, read only, empty">
        <PhoneNumberInput
          isEditMode
          label="Phone number"
          phoneNumber={refused}
          onPhoneNumberChange={setRefused}
          error="This phone number isn’t valid"
        />
        <PhoneNumberInput
          isEditMode={false}
          phoneNumber="+972 54 123 4567"
          onPhoneNumberChange={setPhone}
        />
        <PhoneNumberInput
          isEditMode={false}
          phoneNumber=""
          onPhoneNumberChange={setPhone}
          textPlaceholder="No phone number"
        />
      </Example>
    </>
  );
}

export const phoneInputGallery: GallerySection = { title: 'Phone numbers', Examples };
