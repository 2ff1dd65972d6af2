import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type View } from 'react-native';
import { useDispatch } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { navigationRef } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { PillButton } from '@/ui/buttons/PillButton';
import { fontSizes } from '@/ui/theme/theme';
import { Tooltip } from '@/ui/tooltip/Tooltip';
import { useMayCreate } from '../useMayCreate';
import { CreatePopup, type Anchor } from './CreatePopup';

const createBtnDataSet = {
  'intercom-target': 'create-btn',
  cy: 'drawer-content-create-btn',
  'create-btn': 'true',
};

/** The web app's way to make something new. */
export function CreateMenu() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { hint, check, isFaded } = useMayCreate();
  const button = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [anchor, setAnchor] = useState<Anchor>({ x: 0, y: 0, width: 0 });
  const [withHint, setWithHint] = useState(false);

  const press = () => {
    if (!check()) return;
    button.current?.measureInWindow((x, y, width) => {
      setAnchor({ x, y, width });
      setWithHint(isMakingSomething());
      setIsOpen(true);
    });
    dispatch(trackEvent({ event: 'create_click' }));
  };

  return (
    <>
      <Tooltip
        methodsRef={hint}
        text={t('homeScreen.notCreator')}
        fontSize={fontSizes.s11}
        withGradient
      >
        <PillButton
          ref={button}
          aria-haspopup="dialog"
          content={t('drawerNavigator.create')}
          dataSet={createBtnDataSet}
          onPress={press}
          style={[styles.button, isFaded && styles.faded]}
        />
      </Tooltip>
      <CreatePopup
        isVisible={isOpen}
        anchor={anchor}
        withHint={withHint}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}

const { CreateVeskStack, CreatePlaylistStack, CreateQuizStack } = Routes;

const beginnings: string[] = [
  CreateVeskStack.CreateVeskInfo,
  CreatePlaylistStack.CreatePlaylistInfo,
];

const names = [CreateVeskStack, CreatePlaylistStack, CreateQuizStack].flatMap((stack): string[] =>
  Object.values(stack),
);

/** The screen in front belongs to a creation that is past its introduction. */
function isMakingSomething() {
  const name = navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;
  return name !== undefined && names.includes(name) && !beginnings.includes(name);
}

const styles = StyleSheet.create({
  button: { height: 45, marginTop: 20 },
  faded: { opacity: 0.6 },
});
