import { useNavigation } from '@react-navigation/native';
import { Fragment, type ReactNode } from 'react';
import { LoadState } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { DetailSkeleton } from '@/design/basics/skeletons';
import { MODULE, type ModuleKey } from '@/design/theme/theme';
import type { LoadedItem } from '@/lib/loading/useItem';
import AppHeader from '../header/AppHeader';

type Props<Item> = {
  moduleKey: ModuleKey;
  detail: LoadedItem<Item>;
  /** The title where the item is gone. */
  missing: string;
  /** The height of the skeleton's picture for a width of 1. */
  heroRatio?: number;
  /** The page, mostly a `Scroll` and a `DetailBar`. Another item starts it anew. */
  children: (item: Item) => ReactNode;
};

/** An item's own screen with all its states: loading, offline, failed and gone. */
export function DetailScreen<Item extends { id: string }>(props: Props<Item>) {
  const { moduleKey, detail, missing, heroRatio = 0.7, children } = props;
  const { item, status, error, reload } = detail;
  const navigation = useNavigation();
  return (
    <Screen header={<AppHeader />} scroll={false}>
      <LoadState
        status={status}
        error={error}
        color={MODULE[moduleKey].dark}
        skeleton={<DetailSkeleton heroRatio={heroRatio} />}
        missing={{ icon: MODULE[moduleKey].icon, title: missing }}
        onRetry={reload}
        onBack={() => navigation.canGoBack() && navigation.goBack()}
      >
        {item && <Fragment key={item.id}>{children(item)}</Fragment>}
      </LoadState>
    </Screen>
  );
}
