import Share2 from 'lucide-react-native/icons/share-2';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcWidth } from '../scaling/scaling';
import { colors } from '../theme/theme';
import { Mirrored } from '../widgets/Mirrored';
import { PillButton, type PillButtonProps } from './PillButton';
import { pillWidths } from './pillWidths';

/** Opens the sharing of a vesk. */
export function ShareButton({
  content,
  longSize = false,
  style,
  ...props
}: PillButtonProps & { longSize?: boolean }) {
  const { t } = useTranslation();
  return (
    <PillButton
      content={content || t('common.shareVesk')}
      iconPosition="right"
      renderedIcon={
        <View style={styles.circle}>
          <Mirrored>
            <Share2 size={calcWidth(12)} strokeWidth={2.5} color={colors.primaryBlue} />
          </Mirrored>
        </View>
      }
      style={[longSize ? pillWidths.long : pillWidths.short, style]}
      {...props}
    />
  );
}

const styles = StyleSheet.create({
  circle: {
    width: calcWidth(22),
    height: calcWidth(22),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: calcWidth(11),
    backgroundColor: colors.white,
  },
});
