import type { ComponentProps } from 'react';
import { SkeletonCards } from '@/design/listings/listingKit';
import { useText } from '@/design/texts/market';
import { DealRows } from '@/shared/deals/DealRows';
import { MARKET } from '../deals/dealFacts';
import { TABS, type Tab } from './tabs';

type Props<Row extends { id: string }> = ComponentProps<typeof DealRows<Row>> & { tab: Tab };

export function TabList<Row extends { id: string }>({ tab, ...rows }: Props<Row>) {
  const t = useText();
  const { icon, empty, why } = TABS[tab];
  return (
    <DealRows
      key={tab}
      {...rows}
      color={MARKET.dark}
      skeleton={<SkeletonCards />}
      empty={{ icon, title: t(empty), body: t(why) }}
    />
  );
}
