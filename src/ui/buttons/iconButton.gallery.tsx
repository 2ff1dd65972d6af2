import { setToClipboard } from '@/platform/clipboard/setToClipboard';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { colors } from '@/ui/theme/theme';
import { toast } from '@/ui/toasts/toast';
import { Button, EIcon } from './Button';

function Examples() {
  return (
    <>
      <Example name="Button" tinted>
        <Button text="Preview" isShadowed border={colors.primaryBlue} />
        <Button text="Add an answer" icon={EIcon.ADD} border={colors.primaryBlue} />
        <Button text="Join" icon={EIcon.ADD} />
        <Button
          text="Preview the cover"
          fill={colors.primaryBlue}
          textColor={colors.white}
          isBoldText
        />
      </Example>
      <Example name="Disabled, loading, long">
        <Button text="Preview" disabled fill={colors.primaryBlue} textColor={colors.white} />
        <Button text="Preview" isLoading border={colors.primaryBlue} />
        <Button
          text="Add another question to the end of this quiz"
          icon={EIcon.ADD}
          border={colors.primaryBlue}
        />
      </Example>
      <Example name="setToClipboard">
        <Button
          text="Copy the code"
          border={colors.primaryBlue}
          onPress={() => {
            setToClipboard('VESKS-2041');
            toast('Code copied');
          }}
        />
      </Example>
    </>
  );
}

export const iconButtonGallery: GallerySection = { title: 'Icon button', Examples };
