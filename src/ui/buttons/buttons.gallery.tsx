import Sparkles from 'lucide-react-native/icons/sparkles';
import { useState } from 'react';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { Button1 } from './Button1';
import { ChipButton } from './ChipButton';
import { CircleButton, EButtonIcon } from './CircleButton';
import { ContinueButton } from './ContinueButton';
import { DeleteButton } from './DeleteButton';
import { DynamicContinueButton } from './ContinueButton';
import { GenericButton } from './GenericButton';
import { HomeButton } from './HomeButton';
import { LinkButton } from './LinkButton';
import { PillButton } from './PillButton';
import { ShareButton } from './ShareButton';

const LONG = 'Continue with everything you have recorded so far';

const star = (color: string) => <Sparkles size={18} color={color} />;

function Examples() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);

  return (
    <>
      <Example name="GenericButton">
        <GenericButton content="Save" onPress={press} dataSet={{ cy: 'generic' }} />
        <GenericButton content="Save" disabled onPress={press} />
        <GenericButton content="Save" isLoading onPress={press} />
        <GenericButton content="Small" isSmall fontSize={13} onPress={press} />
        <GenericButton content="Delete" look="dangerous" isbold onPress={press} />
        <GenericButton content="Cancel" look="outlined" onPress={press} />
        <Text testID="presses">Pressed {presses} times</Text>
      </Example>
      <Example name="GenericButton with icon, long label">
        <GenericButton content="Magic" renderedIcon={star(colors.white)} />
        <GenericButton content="Magic" renderedIcon={star(colors.white)} iconPosition="right" />
        <GenericButton content={LONG} width={226} renderedIcon={star(colors.white)} />
      </Example>
      <Example name="LinkButton">
        <LinkButton label="Try again" onPress={press} />
      </Example>
      <Example name="PillButton" tinted stacked>
        <PillButton content="Share with learners" onPress={press} />
        <PillButton content="Share with learners" renderedIcon={star(colors.white)} />
        <PillButton
          content="Share with learners"
          inverted
          renderedIcon={star(colors.primaryBlue)}
        />
        <PillButton content="Share with learners" isLoading onPress={press} />
        <PillButton content="Share with learners" disabled onPress={press} />
        <PillButton content={LONG} renderedIcon={star(colors.white)} iconPosition="right" />
      </Example>
      <Example name="ContinueButton" tinted>
        <ContinueButton onPress={press} />
        <ContinueButton inverted />
        <ContinueButton disabled />
        <ContinueButton isLoading />
        <ContinueButton longSize />
      </Example>
      <Example name="ShareButton, DynamicContinueButton" tinted>
        <ShareButton />
        <ShareButton inverted />
        <DynamicContinueButton onDynamicPress={press} />
      </Example>
      <Example name="ChipButton">
        <ChipButton content="Continue" onPress={press} />
        <ChipButton content="Remove" color={colors.failRed} />
        <ChipButton content="Save" disabled />
      </Example>
      <Example name="Button1">
        <Button1 onPress={press}>Create a vesk</Button1>
        <Button1 size="small">Create a vesk</Button1>
      </Example>
      <Example name="CircleButton" tinted>
        {Object.values(EButtonIcon).map(icon => (
          <CircleButton key={icon} icon={icon} onPress={press} />
        ))}
        <CircleButton icon={EButtonIcon.GALLERY} isPressed />
      </Example>
      <Example name="DeleteButton, HomeButton" tinted>
        <DeleteButton />
        <DeleteButton isActive />
        <DeleteButton width={41} height={41} />
        <DeleteButton width={35} height={35} />
        <HomeButton />
      </Example>
    </>
  );
}

export const buttonsGallery: GallerySection = { title: 'Buttons', Examples };
