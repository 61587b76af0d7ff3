import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { Chip } from '@/design/basics/Chip';
import { Row } from '@/design/basics/Stack';
import { useText } from '@/design/texts/market';
import { COLOR } from '@/design/theme/theme';
import { MARKET } from '../deals/dealFacts';
import { TAB_ORDER, TABS, type Tab } from './tabs';

type Props = { chosen: Tab; counts: Record<Tab, number> | null; onChoose(tab: Tab): void };

export function TabRow({ chosen, counts, onChoose }: Props) {
  const t = useText();
  const row = useRef<ScrollView>(null);
  // The screen may open on a tab that lies beyond its edge.
  const bringIntoView = (x: number) => row.current?.scrollTo({ x: Math.max(0, x - 80), animated: false });
  return (
    <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} style={{ flexGrow: 0, flexShrink: 0 }}>
      <Row role="tablist" gap="sm" padX="md" padY="sm">
        {TAB_ORDER.map((tab) => {
          const count = counts?.[tab] ?? 0;
          const label = t(TABS[tab].label);
          return (
            <View key={tab} onLayout={({ nativeEvent }) => tab === chosen && bringIntoView(nativeEvent.layout.x)}>
              <Chip
                role="tab"
                icon={TABS[tab].icon}
                label={count > 0 ? `${label} · ${count}` : label}
                active={tab === chosen}
                activeColor={tab === 'disputes' ? COLOR.escalated : MARKET.dark}
                onPress={() => onChoose(tab)}
              />
            </View>
          );
        })}
      </Row>
    </ScrollView>
  );
}
