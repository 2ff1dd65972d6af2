import LogOut from 'lucide-react-native/icons/log-out';
import Pencil from 'lucide-react-native/icons/pencil';
import { useRef, useState, type RefObject } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { useOrganizationChoice } from '@/data/accounts/organizations/useOrganizationChoice';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { getIsRtl } from '@/core/texts/i18n';
import { useFocusInside } from '@/shared/side_menu/useFocusInside';
import { Touchable } from '@/ui/buttons/Touchable';
import { Exits } from '@/ui/overlays/Exits';
import { calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies } from '@/ui/theme/theme';
import { placeTooltip, type Size } from '@/ui/tooltip/placeTooltip';
import { useAnchorRect } from '@/ui/tooltip/useAnchorRect';
import { Mirrored } from '@/ui/widgets/Mirrored';

export interface OpenMenu {
  organization: OrganizationRecord;
  button: RefObject<View | null>;
}

interface Props extends OpenMenu {
  /** What the menu is drawn in. */
  panel: RefObject<View | null>;
  onClose: () => void;
}

/** The menu at an organization's settings button. */
export function SettingsMenu({ organization, button, panel, onClose }: Props) {
  const menu = useRef<View>(null);
  const anchor = useAnchorRect(button, panel);
  const [layer, setLayer] = useState<Size>();
  const [size, setSize] = useState<Size>();
  useFocusInside(menu, true);

  const place = anchor && layer && size && placeTooltip(anchor, size, layer, 'bottom');
  return (
    <View
      onLayout={({ nativeEvent }) => setLayer(nativeEvent.layout)}
      style={StyleSheet.absoluteFill}
    >
      <Pressable
        accessible={false}
        tabIndex={-1}
        testID="menu-backdrop"
        onPress={onClose}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <View
        ref={menu}
        accessibilityRole="menu"
        tabIndex={-1}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={[
          styles.menu,
          place
            ? { top: place.y, start: getIsRtl() ? layer.width - place.x - size.width : place.x }
            : styles.unseen,
        ]}
      >
        <TooltipContent organization={organization} onClose={onClose} />
      </View>
      <Exits onLeave={onClose} />
    </View>
  );
}

function TooltipContent({ organization, onClose }: Pick<Props, 'organization' | 'onClose'>) {
  const { t } = useTranslation();
  const { key, isDangerous, run } = useOrganizationChoice(organization);
  const Icon = isDangerous ? LogOut : Pencil;
  const color = isDangerous ? colors.red1 : colors.primaryBlue;
  const press = () => {
    onClose();
    run();
  };
  return (
    <Touchable accessibilityRole="menuitem" onPress={press} style={styles.entry}>
      <Mirrored>
        <Icon size={calcWidth(16)} color={color} />
      </Mirrored>
      <Text numberOfLines={2} style={[styles.text, { color }]}>
        {t(key)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  backdrop: { cursor: 'auto' },
  menu: {
    position: 'absolute',
    maxWidth: '92%',
    padding: 4,
    borderRadius: 12,
    backgroundColor: colors.white,
    outlineStyle: 'none' as 'solid',
    ...createShadow({ distance: 24, offset: [0, 6], color: colors.transparentBlack }),
  },
  unseen: { opacity: 0 },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(10),
    minHeight: calcWidth(44),
    paddingHorizontal: calcWidth(12),
    borderRadius: 8,
  },
  text: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium },
});
