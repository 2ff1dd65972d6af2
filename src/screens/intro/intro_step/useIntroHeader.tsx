import { useEffect, useLayoutEffect } from 'react';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { onBackPress } from '@/platform/back_press/onBackPress';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { DeleteButton } from '@/ui/buttons/DeleteButton';
import { BackButton, backButtonDataSet } from '@/ui/headers/BackButton';
import { calcWidth } from '@/ui/scaling/scaling';
import type { IntroStep } from './introStep';

interface Covers {
  isFocused: boolean;
  isCovered: boolean;
  cancelDownload: () => void;
}

/** Back and delete, in the header of the stack. */
export function useIntroHeader(step: IntroStep, { isFocused, isCovered, cancelDownload }: Covers) {
  const { props, pick, dialogs, pausePlayer } = step;
  const { navigation, isQuiz = false, isEditMode = false } = props;
  const isDisabled = isQuiz && (props.isSaving || pick.isLoading);
  const hasBack = !isCovered && !props.isVideoUploading;
  const canDelete = !isQuiz && (pick.isPicked || pick.currentIntro !== null);
  // Who leaves the steps finds a new vesk among the drafts: phones say so.
  const asksFirst = pick.hasMedia && !isQuiz && !isEditMode && !isWeb;

  const leave = () => {
    // The second of two fast taps would leave a second screen.
    if (!navigation.isFocused()) return;
    if (navigation.canGoBack()) navigation.goBack();
    else navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
  };
  const onBack = useEffectEvent(() => {
    if (asksFirst && !dialogs.isOpen('goBack')) {
      pausePlayer();
      dialogs.show('goBack');
    } else leave();
  });
  // A save that was on its way has led on meanwhile: there is nothing left to ask.
  const { hide } = dialogs;
  useEffect(() => {
    if (!isFocused) hide('goBack');
  }, [isFocused, hide]);
  const onDelete = useEffectEvent(() => {
    pausePlayer();
    cancelDownload();
    dialogs.show('delete');
  });

  useLayoutEffect(() => {
    if (!isFocused) return;
    navigation.setOptions({
      // A swipe would leave without a question.
      gestureEnabled: !asksFirst && hasBack,
      headerLeft: () =>
        hasBack ? (
          <BackButton disabled={isDisabled} dataSet={backButtonDataSet} onPress={() => onBack()} />
        ) : null,
      headerRight: canDelete
        ? () => (
            <DeleteButton width={calcWidth(41)} height={calcWidth(41)} onPress={() => onDelete()} />
          )
        : undefined,
    });
  }, [navigation, isFocused, asksFirst, hasBack, isDisabled, canDelete]);

  const isBackTaken = isFocused && (asksFirst || !hasBack);
  useEffect(() => {
    if (!isBackTaken) return;
    return onBackPress(() => {
      if (hasBack) onBack();
      return true;
    });
  }, [isBackTaken, hasBack]);
}
