import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EShareMode } from '@/data/content/records/shareMode';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes } from '@/ui/theme/theme';
import { SharePanelAccessCodeForm } from './SharePanelAccessCodeForm';
import { ShareModeOption } from './ShareModeOption';
import { shareModeOptions } from './shareModeOptions';

export interface ShareModeListProps {
  sharingMode?: EShareMode;
  /** The organization's; undefined until loaded, or when it has none. */
  accessCode?: string;
  onChangeOption: (mode: EShareMode) => void;
  /** Of the access code. The panel keeps it: a dialog over the panel empties the list. */
  isFormOpen: boolean;
  onToggleForm: () => void;
  onAskAboutCode: () => void;
}

/** All share modes, one of them chosen. */
export function ShareModeList({
  sharingMode,
  accessCode,
  onChangeOption,
  isFormOpen,
  onToggleForm,
  onAskAboutCode,
  isCard,
}: ShareModeListProps & { isCard?: boolean }) {
  const { t } = useTranslation();
  const needsCode = sharingMode === EShareMode.TEAM_ONLY_ALLOW_JOIN;
  return (
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel={t('share.viewSettings')}
      style={[styles.list, isCard && styles.cards]}
    >
      {shareModeOptions.map(option => (
        <ShareModeOption
          key={option.type}
          option={option}
          isCard={isCard}
          isSelected={sharingMode === option.type || sharingMode === option.secondType}
          onPress={onChangeOption}
        >
          {option.secondType && (
            <View style={[styles.extra, !isCard && styles.belowTitle]}>
              {isFormOpen && (
                <SharePanelAccessCodeForm
                  accessCode={accessCode}
                  sharingMode={sharingMode}
                  onChange={onChangeOption}
                  onAskAboutCode={onAskAboutCode}
                />
              )}
              <View style={styles.foot}>
                <Text style={styles.note}>
                  {needsCode &&
                    !isFormOpen &&
                    `${isCard ? '' : '*'}${t('share.requireAnAccessCode')}`}
                </Text>
                <GenericButton
                  aria-expanded={isFormOpen}
                  content={t(isFormOpen ? 'share.close' : 'share.advanced')}
                  onPress={onToggleForm}
                  isSmall
                  fontSize={13}
                  look="outlined"
                  style={styles.button}
                />
              </View>
            </View>
          )}
        </ShareModeOption>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: calcHeight(4) },
  cards: { gap: calcHeight(12), width: calcWidth(341), maxWidth: '100%' },
  extra: { gap: calcHeight(12), paddingHorizontal: calcWidth(16), paddingBottom: calcHeight(14) },
  belowTitle: { paddingStart: calcWidth(54) },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  note: { flexShrink: 1, color: colors.primaryBlue, fontSize: fontSizes.s13 },
  button: { width: 'auto', minWidth: 84, paddingHorizontal: 12 },
});
