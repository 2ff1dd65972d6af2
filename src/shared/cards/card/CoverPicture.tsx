import Image from 'lucide-react-native/icons/image';
import ImageOff from 'lucide-react-native/icons/image-off';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

interface Props {
  uri?: string | null;
  /** Something else stands in the middle: in place of a sign the ground stays plain. */
  isCovered?: boolean;
}

/** A cover, or the sign that there is none or that it can't be had. */
export function CoverPicture({ uri, isCovered = false }: Props) {
  const [missingUri, setMissingUri] = useState<string>();
  if (uri && uri !== missingUri) return <Picture uri={uri} onError={() => setMissingUri(uri)} />;
  if (isCovered) return null;
  const Icon = uri ? ImageOff : Image;
  return (
    <View style={styles.sign}>
      <Icon color={colors.lightPrimaryBlue} size={calcWidth(28)} strokeWidth={1.5} />
    </View>
  );
}

const styles = StyleSheet.create({
  sign: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0.7,
  },
});
