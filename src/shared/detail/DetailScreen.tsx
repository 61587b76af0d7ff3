import { Fragment, type ReactNode } from 'react';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { MODULE, type ModuleKey } from '@/design/theme/theme';
import type { LoadedItem } from '@/lib/loading/useItem';
import { LoadScreen } from './LoadScreen';

type Props<Item> = {
  moduleKey: ModuleKey;
  detail: LoadedItem<Item>;
  /** The title where the item is gone. */
  missing: string;
  /** The height of the skeleton's picture for a width of 1. */
  heroRatio?: number;
  /** The page, mostly a `Scroll` and an `AppFooter`. Another item starts it afresh. */
  children: (item: Item) => ReactNode;
};

/** An item's own screen with all its states: loading, offline, failed and gone. */
export function DetailScreen<Item extends { id: string }>(props: Props<Item>) {
  const { moduleKey, detail, missing, heroRatio = 0.7, children } = props;
  const { item } = detail;
  const { dark, icon } = MODULE[moduleKey];
  return (
    <LoadScreen
      page={detail}
      color={dark}
      skeleton={<DetailSkeleton heroRatio={heroRatio} />}
      missing={{ icon, title: missing }}
    >
      {item && <Fragment key={item.id}>{children(item)}</Fragment>}
    </LoadScreen>
  );
}
