import { type ReactNode, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IsAboveTabBar } from '../theme/insets';
import { useHasLargeLetters } from '../theme/textScale';
import { COLOR } from '../theme/theme';
import { AppFooter } from './AppFooter';
import { KeyboardSafe } from './KeyboardSafe';
import { type Space, space } from './layout';
import { PageTitle } from './PageTitle';
import { Scroll, type ScrollProps } from './Scroll';
import { Stack } from './Stack';

type Props = {
  /** Stands on top and keeps clear of the status bar by itself, as `AppHeader` does. */
  header?: ReactNode;
  title?: string;
  /** The page shows one thing, whose own name is its heading. */
  isKind?: boolean;
  subtitle?: string | null;
  /** What the arrow before the title does, if not lead back; `null` for none. */
  onBack?: (() => void) | null;
  /** Stands after the title. */
  right?: ReactNode;
  /** False for content that scrolls by itself, such as a list. It then has no padding and no gaps. */
  scroll?: boolean;
  onRefresh?: () => unknown;
  scrollProps?: ScrollProps;
  /** A row of buttons that stays below the content and above the keyboard. */
  footer?: ReactNode;
  background?: string;
  pad?: Space;
  gap?: Space;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Room below the last row. */
const END_SPACE = 24;

/** The frame of a page: clear of the system's bars and of the keyboard. */
export function Screen({ header, title, isKind, subtitle, onBack, right, scroll = true, footer, ...content }: Props) {
  const { background = COLOR.bg, pad = scroll ? 16 : 0, gap = scroll ? 'lg' : 0, style, children } = content;
  const insets = useSafeAreaInsets();
  const bottom = useContext(IsAboveTabBar) || footer ? 0 : insets.bottom;
  const top = header ? 0 : insets.top;
  const padding = space(pad) ?? 0;
  const hasTitle = title !== undefined;
  const pageTitle = hasTitle && (
    <PageTitle {...{ title, isKind, subtitle, onBack, right }} style={{ paddingTop: 12 + top }} />
  );
  // With large letters the buttons stand below the title, and both would take a third of a small phone for good.
  const titleScrolls = useHasLargeLetters() && scroll && Boolean(right);
  return (
    <KeyboardSafe
      style={{
        backgroundColor: background,
        paddingTop: hasTitle ? 0 : top,
        paddingLeft: insets.left,
        paddingRight: insets.right,
      }}
    >
      {header}
      {!titleScrolls && pageTitle}
      {scroll ? (
        <Scroll
          onRefresh={content.onRefresh}
          contentContainerStyle={[
            { flexGrow: 1, gap: space(gap), padding, paddingBottom: padding + END_SPACE + bottom },
            style,
          ]}
          {...content.scrollProps}
        >
          {titleScrolls && <Stack style={{ margin: -padding, marginBottom: 0 }}>{pageTitle}</Stack>}
          {children}
        </Scroll>
      ) : (
        <Stack grow pad={pad} gap={gap} style={style}>
          {children}
        </Stack>
      )}
      {footer ? <AppFooter>{footer}</AppFooter> : null}
    </KeyboardSafe>
  );
}
