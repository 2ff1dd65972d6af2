import { StyleSheet } from 'react-native';
import { WebView } from 'react-native-webview';
import { PRELOADER_IMAGE_URL, type PreloaderProps } from './preloaderImage';

const page = `<body style="margin:0;height:100vh;background:url('${PRELOADER_IMAGE_URL}') center/contain no-repeat">`;

/** The app's moving loading image. */
export function Preloader({ disableNativeLoader = false }: PreloaderProps) {
  if (disableNativeLoader) return null;
  return (
    <WebView
      source={{ html: page }}
      originWhitelist={['*']}
      scrollEnabled={false}
      style={styles.image}
    />
  );
}

const styles = StyleSheet.create({
  image: { flex: 0.25, marginTop: '40%', backgroundColor: 'transparent' },
});
