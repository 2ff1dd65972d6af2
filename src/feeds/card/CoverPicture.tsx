import ImageOff from 'lucide-react-native/icons/image-off';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Picture } from './Picture';

/** A cover, or the sign that it can't be had. */
export function CoverPicture({ uri }: { uri: string }) {
  const [missingUri, setMissingUri] = useState<string>();
  if (uri !== missingUri) return <Picture uri={uri} onError={() => setMissingUri(uri)} />;
  return (
    <View style={styles.missing} testID="cover-missing">
      <ImageOff color={colors.lightPrimaryBlue} size={calcWidth(28)} strokeWidth={1.5} />
    </View>
  );
}

const styles = StyleSheet.create({
  missing: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
