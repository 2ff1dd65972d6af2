import Link from 'lucide-react-native/icons/link';
import Mail from 'lucide-react-native/icons/mail';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ExternalLink } from '@/ui/form/ExternalLink';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import type { BaseShareProps } from './SharePanelBaseShare';
import { TeamsLogoIcon } from './TeamsLogoIcon';

/** Copies the link, or hands it to a mail or to Teams. All is off while nobody may open the item. */
export function WebShareBar({ disabled, shareLinkParams, onShare, onTeamShare }: BaseShareProps) {
  const { t } = useTranslation();
  const color = disabled ? tones.disabled : colors.primaryBlue;
  const { copyTitle = '', copyText = '' } = shareLinkParams ?? {};
  const mail = `mailto:?subject=${encodeURIComponent(copyTitle)}&body=${encodeURIComponent(copyText)}`;
  return (
    <View style={styles.bar}>
      <Touchable
        disabled={disabled}
        dataSet={copyLinkDataSet}
        onPress={onShare}
        style={[styles.button, styles.main, disabled && styles.off]}
      >
        <Link size={18} color={colors.white} />
        <Text style={[styles.label, styles.mainLabel]}>{t('share.copyLink')}</Text>
      </Touchable>
      {disabled ? (
        <View aria-disabled accessibilityRole="link" style={styles.button}>
          <Label icon={<Mail size={18} color={color} />} color={color} text={t('share.email')} />
        </View>
      ) : (
        <ExternalLink url={mail} style={styles.button}>
          <Label icon={<Mail size={18} color={color} />} color={color} text={t('share.email')} />
        </ExternalLink>
      )}
      {onTeamShare && (
        <Touchable
          accessibilityLabel={t('share.shareWithTeams')}
          disabled={disabled}
          onPress={onTeamShare}
          style={styles.button}
        >
          <Label
            icon={<TeamsLogoIcon width={20} fill={color} />}
            color={color}
            text={t('share.teams')}
          />
        </Touchable>
      )}
    </View>
  );
}

const Label = ({ icon, text, color }: { icon: ReactNode; text: string; color: string }) => (
  <>
    {icon}
    <Text style={[styles.label, { color }]}>{text}</Text>
  </>
);

const copyLinkDataSet = { cy: 'copy-share-link' };

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  button: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 46,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderColor: tones.line,
    borderRadius: radii.pill,
  },
  // It has the first row for itself.
  main: {
    flexBasis: '100%',
    borderColor: 'transparent',
    backgroundColor: colors.primaryBlue,
  },
  off: { backgroundColor: tones.disabled },
  label: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
  mainLabel: { color: colors.white },
});
