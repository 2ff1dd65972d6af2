import { useRef, useState, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type ViewProps, StyleSheet, ScrollView } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { activePanelSelector, EPanel, togglePanel } from '@/core/home_state/homeScreenSlice';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { switchOrganization } from '@/data/accounts/organizations/organizationSlice';
import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { isWeb } from '@/platform/os';
import { useFocusInside } from '@/shared/side_menu/useFocusInside';
import { lazyOverlay } from '@/ui/lazy/lazyOverlay';
import { Modal } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { useInSight } from '@/ui/motion/useInSight';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { Exits } from '@/ui/overlays/Exits';
import { calcHeight } from '@/ui/scaling/scaling';
import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { colors } from '@/ui/theme/theme';
import { FeedObjectTypePanel } from '../feed_filters/FeedObjectTypePanel';
import { feedObjectTypeOptions } from '../feed_filters/feedObjectTypeOptions';
import { FeedSortingPanel } from '../feed_filters/FeedSortingPanel';
import { sortOptions } from '../feed_filters/sortOptions';
import { Choice, choiceStyles, heightOfChoices } from './Choice';
import { NewObjectPanel } from './NewObjectPanel';
import { PanelSheet } from './PanelSheet';

// A long list, with more code than all others together.
const FeedCreatorsPanel = lazyOverlay(
  async () => (await import('../feed_filters/FeedCreatorsPanel')).FeedCreatorsPanel,
);

const height = (onPhones: number, onWeb: number) => calcHeight(isWeb ? onWeb : onPhones);

const panels = [
  {
    panel: EPanel.NEW_OBJECT,
    height: height(285, 285),
    label: 'homeScreen.create',
    Content: NewObjectPanel,
  },
  {
    panel: EPanel.ORGANIZATIONS,
    height: height(320, 230),
    least: heightOfChoices(3.5),
    label: 'homeScreen.switchOrganization',
    Content: OrganizationsPanel,
  },
  {
    panel: EPanel.FEED_SORTING,
    height: height(190, 100),
    least: heightOfChoices(sortOptions.length),
    label: 'filterPannel.sorting',
    Content: FeedSortingPanel,
  },
  {
    panel: EPanel.FEED_OBJECT_TYPE,
    height: height(270, 180),
    least: heightOfChoices(feedObjectTypeOptions.length),
    label: 'filterPannel.type',
    Content: FeedObjectTypePanel,
  },
  {
    panel: EPanel.CREATORS,
    height: height(310, 200),
    // The half one says that there are more.
    least: heightOfChoices(3.5),
    label: 'filterPannel.creators',
    Content: FeedCreatorsPanel,
  },
] as const;

/**
 * The panels that slide up over the home. One value of the store says which one is open, so however
 * fast they are asked for, the last one stays and the others go.
 */
export function Panels() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const activePanel = useSelector(activePanelSelector);
  const isAnyOpen = activePanel !== null;
  // The second half of a double tap is not meant for the card below.
  const isInSight = useInSight(isAnyOpen, 300);
  const close = () => dispatch(togglePanel(null));
  const isWide = useIsWideWindow();
  useEffect(() => void FeedCreatorsPanel.preload(), []);

  if (isWide) return <PanelMenu activePanel={activePanel} onClose={close} />;
  return (
    <>
      {isInSight && (
        <Backdrop
          testID="panels-backdrop"
          onPress={isAnyOpen ? close : undefined}
          style={isAnyOpen && styles.backdrop}
        />
      )}
      {isAnyOpen && <Exits onLeave={close} />}
      {panels.map(({ panel, label, Content, ...sheet }) => (
        <PanelSheet key={panel} isOpen={panel === activePanel} label={t(label)} {...sheet}>
          <Content />
        </PanelSheet>
      ))}
    </>
  );
}

interface PanelMenuProps {
  activePanel: EPanel | null;
  onClose: () => void;
}

/** On a wide window the open panel is a small menu at the control that opened it. */
function PanelMenu({ activePanel, onClose }: PanelMenuProps) {
  const { t } = useTranslation();
  const isOpen = activePanel !== null;
  const place = useMenuPlace(isOpen, 260);
  // Its choices stay until the menu is gone.
  const [shownPanel, setShownPanel] = useState(activePanel);
  if (isOpen && shownPanel !== activePanel) setShownPanel(activePanel);
  const shown = panels.find(({ panel }) => panel === shownPanel);
  return (
    <Modal
      {...place?.modal}
      isVisible={isOpen}
      accessibilityLabel={shown && t(shown.label)}
      customBackdrop={<Backdrop testID="panels-backdrop" onPress={onClose} />}
      onBackButtonPress={onClose}
    >
      {shown && (
        <FocusedBox style={place?.style}>
          <shown.Content />
        </FocusedBox>
      )}
    </Modal>
  );
}

/** The keyboard goes on at the present choice. */
function FocusedBox(props: ViewProps) {
  const box = useRef<View>(null);
  useFocusInside(box, true);
  return <View ref={box} tabIndex={-1} {...props} />;
}

/** The user's organizations; the one chosen becomes the active one. */
function OrganizationsPanel() {
  const dispatch = useDispatch();
  const organizations = useOrganizations();
  const activeId = useSelector(activeOrganizationSelector).id;

  const choose = (organization: OrganizationRecord) => {
    dispatch(togglePanel(null));
    if (organization.id === activeId) return;
    const props = { from_organization_id: activeId, to_organization_id: organization.id };
    dispatch(trackEvent({ event: 'change_organization', props }));
    dispatch(switchOrganization({ organization }));
  };

  return (
    <ScrollView accessibilityRole="radiogroup" contentContainerStyle={choiceStyles.list}>
      {organizations.map(organization => (
        <Choice
          key={organization.id}
          isActive={organization.id === activeId}
          onPress={() => choose(organization)}
          text={organization.name}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: colors.transparentBlack },
});
