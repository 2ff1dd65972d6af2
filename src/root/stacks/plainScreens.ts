import { screenAnimation } from '@/ui/motion/screenAnimation';
import { colors } from '@/ui/theme/theme';

/** The `screenOptions` of stacks whose screens draw their own headers. */
export const plainScreens = () =>
  ({
    headerShown: false,
    animation: screenAnimation(),
    // Without `flex` a card grows with its list, which then draws every row.
    cardStyle: { flex: 1, backgroundColor: colors.white },
  }) as const;
