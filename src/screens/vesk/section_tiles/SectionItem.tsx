import Check from 'lucide-react-native/icons/check';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isVeskQuestionCreatedSelector } from '@/data/content/question/veskQuestionSelectors';
import type { VeskPart } from '@/data/content/records/veskRecords';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { isWeb } from '@/platform/os';
import { SparklesIcon } from '@/ui/ai_sign/SparklesIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { Looping } from '@/ui/looping/Looping';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { IntroSectionIcon } from './sectionIcons';
import { QuestionSectionIcon, SummarySectionIcon } from './sectionIcons';
import { EditVeskIconType } from './EditVeskIconType';

interface Props {
  type: EditVeskIconType;
  /** There is nothing in it yet. */
  isEmpty?: boolean;
  /** Opens once the server has done its work. */
  isProcessing?: boolean;
  /** Changed since the edit hub was opened. */
  isEdited?: boolean;
  /** What is wrong with it, a key of "editMain.sections". */
  trouble?: 'lost' | 'broken' | 'unsaved' | false;
  /** What is written in it; what the AI proposes for an empty one doesn't count. */
  content?: string;
  /** Takes the place of opening the section's editor. */
  onPress?: () => void;
}

const icons: Record<VeskPart, typeof IntroSectionIcon> = {
  intro: IntroSectionIcon,
  question: QuestionSectionIcon,
  summary: SummarySectionIcon,
};

/** A part of a vesk on the edit hub: what it is, how it is, and what is in it. */
export function SectionItem({
  type,
  isEmpty = false,
  isProcessing = false,
  isEdited = false,
  trouble,
  content,
  onPress,
}: Props) {
  const { t } = useTranslation();
  const open = useOpenSection(type, onPress);
  const name = t(`editMain.sections.${type}`);
  const Icon = type === EditVeskIconType.INTRO_ENHANCEMENTS ? undefined : icons[type];
  const isGrey = isEmpty || isProcessing;
  const isAddable = isEmpty && !trouble && !isProcessing;

  return (
    <View style={styles.tile}>
      <Touchable
        accessibilityLabel={isAddable ? `${t('editMain.sections.add')}: ${name}` : undefined}
        dataSet={editIntroDataSet}
        disabled={isProcessing}
        onPress={open}
        style={styles.body}
        testID={editIntroDataSet.cy}
      >
        {Icon ? <Icon isGrey={isGrey} /> : <EditEnhancementIcon disabled={isGrey} />}
        <Text numberOfLines={2} style={[styles.name, isGrey && styles.secondary]}>
          {name}
        </Text>
        {isProcessing ? (
          <Text style={styles.status}>{t('editMain.sections.processing')}</Text>
        ) : trouble ? (
          <Text style={[styles.status, styles.trouble]}>{t(`editMain.sections.${trouble}`)}</Text>
        ) : isAddable ? (
          <Text style={styles.add}>{t('editMain.sections.add')}</Text>
        ) : (
          isEdited && (
            <View style={styles.edited}>
              <Check size={calcWidth(12)} strokeWidth={3.5} color={colors.greenChoose} />
              <Text style={styles.status}>{t('editMain.sections.edited')}</Text>
            </View>
          )
        )}
        {!!content && !isAddable && (
          <Text numberOfLines={2} style={styles.content}>
            {content}
          </Text>
        )}
      </Touchable>
    </View>
  );
}

/** Stars that twinkle, faster while the server still works. */
function EditEnhancementIcon({ disabled }: { disabled: boolean }) {
  const color = disabled ? colors.gray19 : colors.primaryBlue;
  return (
    <View style={styles.box}>
      <Looping isReturning duration={disabled ? 700 : 1800} opacity={disabled ? 0.25 : 0.55}>
        <SparklesIcon width={calcWidth(38)} height={calcWidth(34)} color={color} />
      </Looping>
    </View>
  );
}

const { StackName, EditMedia, VeskEditQuestion, AddQuestion, EditSummaryNotes, EditEnhancements } =
  Routes.EditVeskStack;

/** Opens the editor of a section; `onPress` takes its place. */
function useOpenSection(type: EditVeskIconType, onPress?: () => void) {
  const dispatch = useDispatch();
  const veskId = useSelector(selectedVeskIdSelector) ?? undefined;
  const hasQuestion = useSelector(isVeskQuestionCreatedSelector);

  const screens = {
    intro: EditMedia,
    question: hasQuestion ? VeskEditQuestion : AddQuestion,
    summary: EditSummaryNotes,
    intro_enhancements: EditEnhancements,
  } satisfies Record<EditVeskIconType, string>;

  return () => {
    const event =
      type === EditVeskIconType.INTRO_ENHANCEMENTS ? 'vesksai_section_btn' : `edit_${type}_section`;
    dispatch(trackEvent({ event, props: { vesk_id: veskId } }));
    if (onPress) onPress();
    else navigate(StackName, { screen: screens[type] });
  };
}

/** Every tile bears it, whatever its section. */
const editIntroDataSet = { cy: 'edit-intro-btn' };

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    minWidth: calcWidth(64),
    maxWidth: isWeb ? 150 : calcWidth(110),
  },
  body: {
    alignItems: 'center',
    alignSelf: 'stretch',
    paddingTop: calcHeight(6),
    borderRadius: radii.small,
  },
  name: {
    marginTop: calcHeight(6),
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s12,
    textAlign: 'center',
  },
  secondary: { color: tones.secondaryText },
  status: { maxWidth: '100%', color: tones.secondaryText, fontSize: fontSizes.s11 },
  trouble: { color: tones.danger },
  content: {
    maxWidth: '100%',
    marginTop: 2,
    color: tones.secondaryText,
    fontSize: fontSizes.s12,
    textAlign: 'center',
  },
  edited: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  add: {
    color: colors.primaryBlue,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s12,
  },
  box: {
    width: calcWidth(40),
    height: calcWidth(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
