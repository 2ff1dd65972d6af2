import Clapperboard from 'lucide-react-native/icons/clapperboard';
import { useState } from 'react';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { WithAISuggestionsSign, ShadowedButton } from './ShadowedButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { Text } from '@/ui/text/Text';
import { colors } from '@/ui/theme/theme';
import { YoutubeIcon } from './YoutubeIcon';

const icon = () => <Clapperboard size={44} color={colors.primaryBlue} strokeWidth={1.5} />;
const youtube = () => <YoutubeIcon width={39} height={39} />;
const LONG = 'Choose a recording from your phone, a presentation or a film that is online already';

function Examples() {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  return (
    <>
      <Example name="ShadowedButton" tinted>
        <ShadowedButton
          renderIcon={icon}
          title="Film yourself"
          description="Up to five minutes"
          onPress={press}
          dataSet={{ cy: 'card' }}
        />
        <ShadowedButton
          renderIcon={icon}
          title="Import a file with a long name"
          description={LONG}
        />
        <ShadowedButton
          renderIcon={icon}
          title="Multiple choice"
          description="One or more right answers"
          withAISuggestions
        />
        <ShadowedButton
          renderIcon={icon}
          title="Import"
          description="From other places"
          smallIcons={[1, 2, 3].map(id => (
            <YoutubeIcon key={id} width={20} height={20} />
          ))}
        />
        <ShadowedButton renderIcon={icon} title="Disabled" description="Not now" disabled />
        <ShadowedButton renderIcon={icon} title="Later" description="Being built" comingOn="soon" />
        <ShadowedButton renderIcon={icon} title="Next year" comingOn={2027} />
        <Text>Pressed {presses} times</Text>
      </Example>
      <Example name="Small" tinted>
        <ShadowedButton small renderIcon={youtube} title="YouTube" onPress={press} />
        <ShadowedButton small renderIcon={youtube} title="Disabled" disabled />
        <ShadowedButton small renderIcon={youtube} title="Later" comingOn="soon" />
      </Example>
      <Example name="AI sign, drawings">
        <WithAISuggestionsSign />
        <SparklesIcon />
        <YoutubeIcon />
      </Example>
    </>
  );
}

export const shadowedButtonGallery: GallerySection = { title: 'Option cards', Examples };
