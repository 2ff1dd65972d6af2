import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { openEditVesk } from '@/flows/openers/openVesk';
import { LostVideo } from '@/shared/creation/LostVideo';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, tones } from '@/ui/theme/theme';
import { isStoryBrokenSelector, shownPartsSelector } from '../section_tiles/veskParts';

/** What a new vesk has for its learners. A video that they won't see is told, with the way to another. */
export function VeskParts() {
  const { t } = useTranslation();
  const veskId = useSelector(selectedVeskIdSelector);
  const parts = useSelector(shownPartsSelector);
  const isBroken = useSelector(isStoryBrokenSelector);
  return (
    <View style={styles.parts}>
      <Text style={styles.text}>
        {parts.map(part => t(`editMain.sections.${part}`)).join(' · ')}
      </Text>
      <LostVideo />
      {veskId !== null && isBroken && (
        <Touchable onPress={() => openEditVesk({ veskId })} style={styles.way}>
          <Text role="alert" style={styles.trouble}>
            {t('mediaStatusOverlays.somethingWentWrong')}
          </Text>
          <Text style={styles.link}>{t('aiExpectations.failed.chooseAnother')}</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  parts: { alignItems: 'center', marginBottom: calcHeight(14) },
  text: { color: tones.secondaryText, fontSize: fontSizes.s14, textAlign: 'center' },
  way: { alignItems: 'center', padding: 8 },
  trouble: { color: tones.danger, fontSize: fontSizes.s14, textAlign: 'center' },
  link: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s14,
  },
});
