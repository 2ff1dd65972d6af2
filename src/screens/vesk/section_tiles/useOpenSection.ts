import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { isVeskQuestionCreatedSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { EditVeskIconType } from './EditVeskIconType';

const { StackName, EditMedia, VeskEditQuestion, AddQuestion, EditSummaryNotes, EditEnhancements } =
  Routes.EditVeskStack;

/** Opens the editor of a section; `onPress` takes its place. */
export function useOpenSection(type: EditVeskIconType, onPress?: () => void) {
  const dispatch = useDispatch();
  const veskId = useSelector(selectedVeskIdSelector) ?? undefined;
  const hasQuestion = useSelector(isVeskQuestionCreatedSelector);

  const screens: Record<EditVeskIconType, string> = {
    intro: EditMedia,
    question: hasQuestion ? VeskEditQuestion : AddQuestion,
    summary: EditSummaryNotes,
    intro_enhancements: EditEnhancements,
  };

  return () => {
    const event =
      type === EditVeskIconType.INTRO_ENHANCEMENTS ? 'vesksai_section_btn' : `edit_${type}_section`;
    dispatch(trackEvent({ event, props: { vesk_id: veskId } }));
    if (onPress) onPress();
    else navigate(StackName, { screen: screens[type] });
  };
}
