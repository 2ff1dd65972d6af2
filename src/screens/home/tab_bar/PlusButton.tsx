import Plus from 'lucide-react-native/icons/plus';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { activePanelSelector, EPanel, togglePanel } from '@/core/home_state/homeScreenSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { circle, colors } from '@/ui/theme/theme';
import { Tooltip } from '@/ui/tooltip/Tooltip';
import { Gliding } from '@/ui/motion/Gliding';
import { useMayCreate } from '../useMayCreate';

/** Opens the panel of new things; open, it has turned into a cross. Others learn who may use it. */
export function PlusButton() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isOpen = useSelector(activePanelSelector) === EPanel.NEW_OBJECT;
  const { hint, check, isFaded } = useMayCreate();

  const press = () => {
    if (!check()) return;
    dispatch(trackEvent({ event: 'create_click' }));
    dispatch(togglePanel(EPanel.NEW_OBJECT));
  };

  return (
    <View style={styles.place}>
      <Tooltip methodsRef={hint} text={t('homeScreen.notCreator')} withGradient>
        <Gliding duration={100} turn={isOpen ? 45 : 0}>
          <Touchable
            accessibilityLabel={t('homeScreen.create')}
            aria-expanded={isOpen}
            onPress={press}
            style={[styles.button, isFaded && styles.faded]}
          >
            <Plus color={colors.white} size={calcWidth(30)} strokeWidth={2.5} />
          </Touchable>
        </Gliding>
      </Tooltip>
    </View>
  );
}

const SIZE = calcWidth(60);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: -8, alignSelf: 'center' },
  button: {
    ...circle(SIZE),
    backgroundColor: colors.primaryBlue,
    ...createShadow({ distance: 12, offset: [0, 0], color: colors.transparentBlue }),
  },
  faded: { opacity: 0.5 },
});
