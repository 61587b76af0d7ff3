import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAccessibility } from '../theme/accessibility';
import { IsAboveTabBar, useFooterPadding } from '../theme/insets';
import { COLOR } from '../theme/theme';

export const FOOTER_BG = COLOR.surface;
export const FOOTER_BORDER = COLOR.fill;
/** Without the padding below. What scrolls under a floating footer ends with this much free space and that padding. */
export const FOOTER_CONTENT_HEIGHT = 72;

type Props = { children?: ReactNode; floating?: boolean; base?: number; style?: StyleProp<ViewStyle> };

/** The bar at the bottom of a screen that holds its main actions. */
export function AppFooter({ children, floating = false, base, style }: Props) {
  const padding = useFooterPadding(base);
  const { isEasy } = useAccessibility();
  // Away from the tab bar's line. In easy mode the large words above need the height.
  const paddingBottom = useContext(IsAboveTabBar) ? (isEasy ? 2 : 12) : padding;
  return <View style={[styles.bar, floating && styles.floating, { paddingBottom }, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    backgroundColor: FOOTER_BG,
    borderTopWidth: 1,
    borderTopColor: FOOTER_BORDER,
  },
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
