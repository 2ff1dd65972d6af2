import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import type { TouchableProps } from '@/ui/buttons/Touchable';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, fontSizes } from '@/ui/theme/theme';
import { BgMagicIcon } from '@/ui/widgets/BgMagicIcon';
import { BackToFeed, type BackToFeedProps } from './BackToFeed';

interface Props {
  title: string;
  /** The three dots of the header. */
  settings?: Pick<TouchableProps, 'dataSet' | 'onPress'>;
  /** The way to change more than is offered here. */
  edit?: { label: string; onPress: () => void };
  backToFeed: BackToFeedProps;
  /** At the lower edge. */
  sheet?: ReactNode;
  children: ReactNode;
}

/** The end of a creation: what was made, under a sky of stars. */
export const CreatedScreen = ({ title, settings, edit, backToFeed, sheet, children }: Props) => (
  <View style={styles.screen}>
    <View aria-hidden style={styles.stars}>
      <BgMagicIcon width="100%" height="100%" />
    </View>
    <Header
      headerLeft={() => <HomeButton />}
      title={title}
      headerRight={settings && (() => <EditVeskNameInput {...settings} />)}
      style={styles.header}
    />
    <KeyboardAwareView contentContainerStyle={[styles.content, !!sheet && styles.aboveSheet]}>
      {children}
      <View style={styles.ways}>
        {edit && <LinkButton fontSize={fontSizes.s15} label={edit.label} onPress={edit.onPress} />}
        <BackToFeed {...backToFeed} />
      </View>
    </KeyboardAwareView>
    {sheet}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  header: { backgroundColor: 'transparent' },
  stars: {
    ...StyleSheet.absoluteFill,
    bottom: undefined,
    height: calcHeight(isWeb ? 846 : 445),
    opacity: 0.22,
    pointerEvents: 'none',
  },
  content: {
    alignItems: 'center',
    paddingTop: calcHeight(16),
    paddingHorizontal: calcWidth(16),
    paddingBottom: calcHeight(32),
  },
  ways: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: calcWidth(8),
    marginTop: calcHeight(10),
  },
  // The sheet's picture looks out over its edge.
  aboveSheet: { paddingTop: 0, paddingBottom: calcHeight(44) },
});
