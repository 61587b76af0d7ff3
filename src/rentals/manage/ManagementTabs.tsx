/*
 * Draws the row of tabs above the lists, each with its count when there is something to count. It
 * holds no state: the chosen tab and the counts come from the parent, and a press only reports the
 * tab through onChange.
 */
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import { LINE_BELOW } from '@/shared/chat/dividers';
import type { ManagementTab } from './useMyRentals';

/**
 * Also the order on the screen, from left to right.
 */
const TABS: ManagementTab[] = ['requests', 'incoming', 'active', 'disputes'];

type Props = {
  tab: ManagementTab;
  /**
   * Null counts are read as 0 for each tab, so no number is drawn.
   */
  counts: Record<ManagementTab, number> | null;
  onChange: (tab: ManagementTab) => void;
};

export function ManagementTabs({ tab, counts, onChange }: Props) {
  const t = useText();
  return (
    <Row role="tablist" align="stretch" background={COLOR.surface} style={LINE_BELOW}>
      {TABS.map((each) => {
        const count = counts?.[each] ?? 0;
        // One colour serves the label, the count and the underline. Disputes turn to their own
        // colour only while chosen. Other tabs keep a transparent underline of the same width, so
        // the labels don't jump when the choice moves.
        const color = each !== tab ? COLOR.muted : each === 'disputes' ? COLOR.escalated : COLOR.brandDeep;
        return (
          <Tap
            key={each}
            row
            wrap
            center
            gap="xs"
            pad="xs"
            role="tab"
            selected={each === tab}
            onPress={() => onChange(each)}
            style={{
              flexGrow: 1,
              flexShrink: 1,
              alignContent: 'center',
              borderBottomWidth: 3,
              borderBottomColor: each === tab ? color : 'transparent',
            }}
          >
            <Text size="meta" weight={800} color={color}>
              {t(`rm_tab_${each}`)}
            </Text>
            {count > 0 && (
              <Pill
                label={count}
                padX={6}
                padY={0}
                color={COLOR.onDark}
                background={color}
                style={{ alignSelf: 'center' }}
              />
            )}
          </Tap>
        );
      })}
    </Row>
  );
}
