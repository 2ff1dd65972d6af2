import Pencil from 'lucide-react-native/icons/pencil';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isNameSuggestionSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { CreationFlows } from '@/ui/buttons/creationFlows';
import { Touchable } from '@/ui/buttons/Touchable';
import { useFocusAfter } from '@/ui/buttons/useFocusAfter';
import { EditNameInput } from '@/ui/form/EditNameInput';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { useVeskName } from './useVeskName';

const nameLabel = { cy: 'name-label' };

/** The name of a new vesk: says when it came from the AI, and is changed by a tap. */
export function NameSuggestionComponent() {
  const { t } = useTranslation();
  const isSuggestion = useSelector(isNameSuggestionSelector);
  const [isEditing, setIsEditing] = useState(false);
  const name = useVeskName(CreationFlows.VeskCreation);
  const button = useFocusAfter(isEditing);

  if (isEditing) {
    return (
      <EditNameInput
        {...name}
        autoFocus
        onAccept={subject => {
          name.onAccept(subject);
          setIsEditing(false);
        }}
      />
    );
  }
  return (
    <View style={styles.container}>
      {isSuggestion && (
        <View style={styles.badge}>
          <SparklesIcon />
          <Text style={styles.badgeText}>{t('veskCreated.nameSuggestion')}</Text>
        </View>
      )}
      <Touchable
        accessibilityLabel={name.value && `${t('veskCreated.rename')}: ${name.value}`}
        dataSet={nameLabel}
        onPress={() => setIsEditing(true)}
        ref={button}
        style={[
          styles.button,
          !name.value ? styles.field : isSuggestion ? styles.underBadge : styles.alone,
        ]}
      >
        <Text numberOfLines={2} style={[styles.name, !name.value && styles.missing]}>
          {name.value || t('veskCreated.addName')}
        </Text>
        <Pencil size={calcWidth(14)} strokeWidth={2.5} color={colors.primaryBlue} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the field that takes its place.
  container: {
    alignItems: 'center',
    minHeight: calcHeight(37) + calcWidth(44),
    paddingBottom: calcHeight(14),
  },
  badge: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badgeText: { color: tones.secondaryText, fontSize: fontSizes.s13 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: radii.small,
  },
  // The name stays where it is when the badge goes.
  underBadge: { marginTop: calcHeight(10) },
  alone: { marginTop: calcHeight(33) },
  // A name that is still to come looks like the field that the tap opens.
  field: {
    justifyContent: 'center',
    width: calcWidth(339),
    maxWidth: '100%',
    height: calcWidth(44),
    marginTop: calcHeight(23),
    borderRadius: radii.pill,
    backgroundColor: colors.defaultGrayBg,
  },
  name: {
    maxWidth: calcWidth(248),
    flexShrink: 1,
    fontFamily: fontFamilies.GilroyBold,
    fontSize: fontSizes.s18,
    lineHeight: 1.3 * fontSizes.s18,
    textAlign: 'center',
  },
  missing: { color: tones.secondaryText, fontFamily: fontFamilies.GilroyMedium },
});
