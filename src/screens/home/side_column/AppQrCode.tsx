import { useTranslation } from 'react-i18next';
import Svg, { Path } from 'react-native-svg';
import { ANY_STORE_URL } from '@/core/environment/environment';
import { colors } from '@/ui/theme/theme';
import { getQrModules } from './qrCode';

const modules = getQrModules(ANY_STORE_URL);
const dark = modules
  .flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? [`M${x} ${y}h1v1h-1z`] : [])))
  .join('');

/** What a phone's camera opens the right store with. */
export function AppQrCode() {
  const { t } = useTranslation();
  const label = t('drawerNavigator.store.line2');
  return (
    <Svg
      accessibilityRole="image"
      accessibilityLabel={label}
      width={60}
      height={60}
      viewBox={`0 0 ${modules.length} ${modules.length}`}
    >
      <Path d={dark} fill={colors.text} />
    </Svg>
  );
}
