import { useTranslation } from 'react-i18next';
import { Linking, StyleSheet, View } from 'react-native';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { DialogCard } from '@/ui/dialogs/DialogCard';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** Has no way out but the store: the server no longer speaks with this version. */
export function UpgradeToContinueModal({ storeUrl }: { storeUrl: string }) {
  const { t } = useTranslation();
  return (
    <DialogCard
      isVisible
      topIcon={<UpdateBadge size={calcWidth(70)} />}
      title={t('upgradeToContinueModal.title')}
      description={t('upgradeToContinueModal.description')}
    >
      <View style={styles.button}>
        <GenericButton
          content={t('upgradeToContinueModal.update')}
          width={140}
          onPress={() => void Linking.openURL(storeUrl)}
        />
      </View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({ button: { paddingVertical: calcHeight(24) } });

const CENTRE = 105.3;
const TEETH = 16;
const OUTER = 103;
const INNER = 90;

const point = (radius: number, part: number) => {
  const angle = (part / TEETH) * 2 * Math.PI;
  const x = CENTRE + radius * Math.sin(angle);
  const y = CENTRE - radius * Math.cos(angle);
  return `${x.toFixed(1)} ${y.toFixed(1)}`;
};

const rim = Array.from({ length: TEETH }, (_, tooth) =>
  [
    point(INNER, tooth - 0.3),
    point(OUTER, tooth - 0.18),
    point(OUTER, tooth + 0.18),
    point(INNER, tooth + 0.3),
  ].join('L'),
).join('L');

/** A cog with an arrow that points up. */
function UpdateBadge({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 210.6 210.6">
      <Path
        d={`M${rim}Z`}
        fill={colors.primaryBlue}
        stroke={colors.primaryBlue}
        strokeWidth={4}
        strokeLinejoin="round"
      />
      <Circle cx={CENTRE} cy={CENTRE} r={70} fill={colors.white} />
      <Path
        d="M105.3 142V72M76 99l29.3-29.3L134.6 99"
        fill="none"
        stroke={colors.primaryBlue}
        strokeWidth={15}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
