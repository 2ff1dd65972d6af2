import { useState } from 'react';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { ErrorMessage } from './ErrorMessage';
import { ExternalLink } from './ExternalLink';
import { FormTextInput } from './FormTextInput';
import { InputBoxes } from './InputBoxes';
import { LanguageBar } from './LanguageBar';
import { NoResultsFound } from './NoResultsFound';
import { SettingItem } from './SettingItem';
import { Switch } from './Switch';

function Examples() {
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [entered, setEntered] = useState(0);
  const [code, setCode] = useState('');
  const [isOn, setIsOn] = useState(true);
  const [message, setMessage] = useState('This code has expired');
  const ignore = () => undefined;

  return (
    <>
      <Example name="FormTextInput">
        <FormTextInput
          label="E-mail"
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          placeholder="name@company.com"
          onEnterPress={() => setEntered(entered + 1)}
          dataSet={{ cy: 'email' }}
        />
        <FormTextInput password label="Password" value={password} onChangeText={setPassword} />
        <Text testID="entered">Entered {entered} times</Text>
      </Example>
      <Example
        name="FormTextInput with text, with an error, disabled"
        style={{ alignItems: 'flex-start' }}
      >
        <FormTextInput label="Organization" value="Acme" onChangeText={ignore} />
        <FormTextInput label="E-mail" value="ana@" error="Please enter a valid e-mail address" />
        <FormTextInput
          label="Join code"
          value=""
          error="This code belongs to an organization that you have left. Ask its owner for a new invitation, please."
        />
        <FormTextInput label="A label that is longer than the field it names" value="" />
        <FormTextInput label="Organization" value="Acme" editable={false} />
        <FormTextInput value="" placeholder="Placeholder only" />
      </Example>
      <Example name="InputBoxes" tinted>
        <InputBoxes cellCount={4} value={code} onChange={setCode} />
      </Example>
      <Example name="InputBoxes, six cells">
        <InputBoxes cellCount={6} value="123" onChange={ignore} />
      </Example>
      <Example name="Switch">
        <Switch label="Captions" isOn={isOn} onToggle={setIsOn} dataSet={{ cy: 'captions' }} />
        <Switch label="Off" isOn={false} />
        <Switch label="Disabled" isOn disabled />
      </Example>
      <Example name="SettingItem" stacked style={{ gap: 0, paddingHorizontal: 0 }}>
        <SettingItem settingText="Show correct answers" isSelected={isOn} onTogglePress={setIsOn} />
        <SettingItem
          settingText="Let learners go on to the next vesk before they have answered all questions"
          isSelected={!isOn}
          onTogglePress={on => setIsOn(!on)}
        />
        <SettingItem isLast settingText="Comments" isSelected={isOn} onTogglePress={setIsOn} />
      </Example>
      <Example name="ErrorMessage" stacked>
        <ErrorMessage msg={message} cleanMsg={() => setMessage('')} />
      </Example>
      <Example name="LanguageBar, ExternalLink, NoResultsFound">
        <LanguageBar />
        <ExternalLink url="https://example.com">
          <Text>Open an outside page</Text>
        </ExternalLink>
        <NoResultsFound />
      </Example>
    </>
  );
}

export const formGallery: GallerySection = { title: 'Forms', Examples };
