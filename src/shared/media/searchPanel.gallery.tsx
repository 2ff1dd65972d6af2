import { useState } from 'react';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { colors } from '@/ui/theme/theme';
import { SearchIcon } from './SearchIcon';
import { SearchPanel } from './SearchPanel';

interface Props {
  text?: string;
  isOpenAtFirst?: boolean;
  isSearching?: boolean;
  hasAISuggestion?: boolean;
  isCancellable?: boolean;
}

function Tried({
  text = '',
  isOpenAtFirst = true,
  isSearching = false,
  hasAISuggestion,
  isCancellable = false,
}: Props) {
  const [value, setValue] = useState(text);
  const [isOpen, setIsOpen] = useState(isOpenAtFirst);
  return (
    <SearchPanel
      hasAISuggestion={hasAISuggestion}
      isSearching={isSearching}
      isSearchOpen={isOpen}
      onChangeText={setValue}
      onClosePanel={isCancellable ? () => setIsOpen(false) : undefined}
      setIsSearchOpen={setIsOpen}
      value={value}
    />
  );
}

function Examples() {
  return (
    <>
      <Example name="SearchPanel">
        <Tried />
        <Tried text="Lifting canoes" isCancellable />
        <Tried text="Lifting canoes" isSearching />
        <Tried text="A suggested search" hasAISuggestion />
        <Tried isOpenAtFirst={false} isCancellable />
      </Example>
      <Example name="SearchIcon">
        <SearchIcon color={colors.primaryBlue} />
        <SearchIcon color={colors.black} />
      </Example>
    </>
  );
}

export const searchPanelGallery: GallerySection = { title: 'Search', Examples };
