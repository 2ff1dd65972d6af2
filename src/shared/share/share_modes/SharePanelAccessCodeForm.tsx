import Check from 'lucide-react-native/icons/check';
import Info from 'lucide-react-native/icons/info';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EShareMode } from '@/data/content/records/shareMode';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, tones } from '@/ui/theme/theme';
import { CodeClipboard } from './CodeClipboard';

interface Props {
  accessCode?: string;
  sharingMode?: EShareMode;
  onChange: (mode: EShareMode) => void;
  onAskAboutCode: () => void;
}

/** Whether viewers need the organization's access code, and the code itself. */
export function SharePanelAccessCodeForm({
  accessCode,
  sharingMode,
  onChange,
  onAskAboutCode,
}: Props) {
  const { t } = useTranslation();
  const isChecked = sharingMode === EShareMode.TEAM_ONLY_ALLOW_JOIN;
  return (
    <View style={styles.form}>
      <View style={styles.row}>
        <Touchable
          accessibilityRole="checkbox"
          accessibilityLabel={t('share.requireAnAccessCode')}
          aria-checked={isChecked}
          onPress={() =>
            onChange(isChecked ? EShareMode.REQUIRE_LOGIN : EShareMode.TEAM_ONLY_ALLOW_JOIN)
          }
          style={[styles.box, isChecked && styles.checked]}
        >
          {isChecked && <Check size={calcWidth(14)} color={colors.white} strokeWidth={3} />}
        </Touchable>
        <Text style={styles.label}>{t('share.requireAnAccessCode')}</Text>
        <Touchable accessibilityLabel={t('share.whatIsAccessCode')} onPress={onAskAboutCode}>
          <Info size={calcWidth(18)} color={tones.secondaryText} />
        </Touchable>
      </View>
      <CodeClipboard code={accessCode} disabled={!isChecked} />
      <Text style={styles.note}>{t('share.accessCodeGives')}</Text>
    </View>
  );
}

const BOX = calcWidth(20);

const styles = StyleSheet.create({
  form: { gap: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  box: {
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.gray20,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  checked: { borderColor: colors.primaryBlue, backgroundColor: colors.primaryBlue },
  label: { flexShrink: 1, fontSize: fontSizes.s14 },
  note: { color: tones.secondaryText, fontSize: fontSizes.s13 },
});
