import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { Routes } from '@/core/routes/Routes';
import {
  resetQuestionSuggestion,
  resetSummarySuggestionCards,
  setQuestionSuggestion,
  setSummarySuggestionCards,
} from '@/data/content/open_vesk/createVeskActions';
import { clearQuestions } from '@/data/content/question/veskQuestionSlice';
import { clearState } from '@/data/content/summary/veskSummarySlice';
import { Example } from '@/ui/gallery/Example';
import type { GallerySection } from '@/ui/gallery/gallerySection';
import { getScreenOptions } from '@/ui/headers/stackScreenOptions';
import { Button } from '@/ui/buttons/Button';
import { colors } from '@/ui/theme/theme';
import { CreateSummaryNotes } from '../summary_editor/CreateSummaryNotes';
import { SummaryNotes } from '../summary_step/SummaryNotes';
import { AddQuestion } from '../type_chooser/AddQuestion';
import { EditQuestion, type QuestionScreenProps } from './EditQuestion';

const Stack = createStackNavigator();

const suggestion = {
  open: { question: 'When did you last practise leaving the building?' },
  mcq: {
    question: 'What do you do first when the alarm rings?',
    answers: [
      { text: 'Leave by the nearest exit', is_correct: true },
      { text: 'Pack my things', is_correct: false },
      { text: 'Wait for a colleague to tell me what to do', is_correct: false },
    ],
  },
};

const cards = [
  'Leave by the nearest exit. Never take the lift.',
  'Meet at the old oak in front of the canteen.',
  'Nobody goes back for their things.',
];

/** Saves nothing; the button shows that it would for a while. */
function Editor(props: QuestionScreenProps) {
  const [isSaving, setIsSaving] = useState(false);
  return (
    <EditQuestion
      {...props}
      withDelete
      from="gallery"
      isSaving={isSaving}
      onContinue={() => {
        setIsSaving(true);
        setTimeout(() => setIsSaving(false), 1500);
      }}
    />
  );
}

function Examples() {
  const { dispatch } = useStore();
  return (
    <>
      <Example name="Question and summary" stacked style={styles.screen}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }}>
            <Stack.Navigator screenOptions={getScreenOptions()}>
              <Stack.Screen name={Routes.CreateVeskStack.AddQuestion} component={AddQuestion} />
              <Stack.Screen name={Routes.CreateVeskStack.VeskEditQuestion} component={Editor} />
              <Stack.Screen name={Routes.CreateVeskStack.SummaryNotes} component={SummaryNotes} />
              <Stack.Screen
                name={Routes.CreateVeskStack.CreateSummaryNotes}
                component={CreateSummaryNotes}
              />
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </Example>
      <Example name="What the AI proposes">
        <Button
          text="A question has come"
          border={colors.primaryBlue}
          onPress={() => dispatch(setQuestionSuggestion(suggestion))}
        />
        <Button
          text="Cards have come"
          border={colors.primaryBlue}
          onPress={() => dispatch(setSummarySuggestionCards(cards))}
        />
        <Button
          text="Start over"
          border={colors.primaryBlue}
          onPress={() => {
            dispatch(resetQuestionSuggestion());
            dispatch(resetSummarySuggestionCards());
            dispatch(clearQuestions());
            dispatch(clearState());
          }}
        />
      </Example>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { height: 760, padding: 0, overflow: 'hidden' },
});

export const questionsGallery: GallerySection = { title: 'Questions', Examples };
