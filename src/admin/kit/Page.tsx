import { Scroll, type ScrollProps } from '@/design/basics/Scroll';
import { LAYOUT, S } from '@/design/theme/admin';
import { useSheetInset } from '@/design/theme/insets';

/** A column of cards that scrolls, with the console's margins. With `onRefresh` it can be pulled down. */
export function Page({ contentContainerStyle, ...scroll }: ScrollProps) {
  const paddingBottom = LAYOUT.scrollPad + useSheetInset();
  return (
    <Scroll
      nestedScrollEnabled
      // A page of figures alone has nothing else that a keyboard could scroll it by.
      tabIndex={0}
      contentContainerStyle={[
        { gap: S.md, paddingHorizontal: S.xl, paddingTop: S.md, paddingBottom },
        contentContainerStyle,
      ]}
      {...scroll}
    />
  );
}
