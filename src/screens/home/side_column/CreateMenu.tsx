import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, type View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { isContentCreatorSelector } from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { PillButton } from '@/ui/buttons/PillButton';
import { fontSizes } from '@/ui/theme/theme';
import { Tooltip, type TooltipMethods } from '@/ui/tooltip/Tooltip';
import { CreatePopup, type Anchor } from './CreatePopup';
import { isMakingSomething } from './isMakingSomething';
import { createBtnDataSet } from './sideColumnDataSets';

/** The web app's way to make something new. */
export function CreateMenu() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isCreator = useSelector(isContentCreatorSelector);
  const hint = useRef<TooltipMethods>(null);
  const button = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [anchor, setAnchor] = useState<Anchor>({ x: 0, y: 0, width: 0 });
  const [withHint, setWithHint] = useState(false);

  const press = () => {
    if (!isCreator) {
      hint.current?.show();
      return;
    }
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
          style={[styles.button, !isCreator && styles.faded]}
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

const styles = StyleSheet.create({
  button: { height: 45, marginTop: 20 },
  faded: { opacity: 0.6 },
});
