import { StyleSheet, View } from 'react-native';
import { useTranslation } from 'react-i18next';
import { isWeb } from '@/platform/os';
import { calcHeight } from '@/ui/scaling/scaling';
import { PRELOADER_IMAGE_URL, type PreloaderProps } from './preloaderImage';

const size = calcHeight(70);

/** The app's moving loading image. */
export function Preloader({ disableNativeLoader = false }: PreloaderProps) {
  const { t } = useTranslation();
  if (disableNativeLoader && !isWeb) return null;
  return (
    <View role="progressbar" accessibilityLabel={t('buttons.loading')} style={styles.box}>
      <object
        data={PRELOADER_IMAGE_URL}
        type="image/svg+xml"
        width={size}
        height={size}
        // A frame of its own: the keyboard must not end up in it.
        tabIndex={-1}
        aria-hidden
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignSelf: 'center', width: size, height: size, pointerEvents: 'none' },
});
