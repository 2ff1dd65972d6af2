import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { clearVeskMedia } from '@/data/content/open_vesk/createVeskActions';
import { IntroEnhancements } from '@/screens/enhancements/enhancements_screen/IntroEnhancements';
import { afterVesk, type EditScreenProps } from './afterVesk';

/** What the AI made of a saved intro: looked at again, and chosen anew. */
export const EditVeskIntroEnhancements = afterVesk(function EditEnhancements({
  navigation,
}: EditScreenProps) {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      // Ends the tracking of the intro, too: what is chosen here must not change under the hand.
      dispatch(clearVeskMedia());
      const props = { page_title: 'Enhancements', from: 'edit' };
      dispatch(trackEvent({ event: 'pageview', props }));
    }, [dispatch]),
  );
  return <IntroEnhancements isEdit useVimeo onSaved={navigation.goBack} />;
});
