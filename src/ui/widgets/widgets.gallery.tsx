import Star from 'lucide-react-native/icons/star';
import { useState } from 'react';
import { View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { colors } from '@/ui/theme/theme';
import { BgMagicIcon } from './BgMagicIcon';
import { CustomText } from './CustomText';
import { Divider } from './Divider';
import { IconWrapper } from './IconWrapper';
import { LoadingBar } from '@/ui/loaders/LoadingBar';
import { Preloader } from '@/ui/loaders/Preloader';

function Examples() {
  const [done, setDone] = useState(40);
  return (
    <>
      <Example name="CustomText">
        <CustomText>Fire drill in five steps</CustomText>
        <CustomText upperCase>New</CustomText>
      </Example>
      <Example name="Divider" stacked>
        <Divider style={{ backgroundColor: colors.lightGray34 }} />
      </Example>
      <Example name="IconWrapper">
        <IconWrapper>
          <Star size={18} color={colors.white} />
        </IconWrapper>
      </Example>
      <Example name="LoadingBar">
        <LoadingBar total={100} current={done} />
        <LoadingBar total={100} current={100} />
        <LoadingBar total={100} current={0} />
        <LoadingBar total={100} current={done} width={206} duration={2000} />
        <GenericButton content="Go on" onPress={() => setDone(done >= 100 ? 0 : done + 20)} />
      </Example>
      <Example name="Preloader" stacked>
        <Preloader />
      </Example>
      <Example name="BgMagicIcon">
        <View style={{ opacity: 0.4 }}>
          <BgMagicIcon width={240} height={270} />
        </View>
      </Example>
    </>
  );
}

export const widgetsGallery: GallerySection = { title: 'Widgets', Examples };
