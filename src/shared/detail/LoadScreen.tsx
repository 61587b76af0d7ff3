import { useNavigation } from '@react-navigation/native';
import { LoadState, type LoadStateProps } from '@/design/basics/LoadState';
import { Screen } from '@/design/basics/Screen';
import { DetailSkeleton } from '@/design/basics/skeletons';
import type { LoadedItem } from '@/lib/loading/useItem';
import AppHeader from '../header/AppHeader';

type Props = Omit<LoadStateProps, 'status' | 'error' | 'onRetry' | 'onBack'> & {
  page: Pick<LoadedItem<unknown>, 'status' | 'error' | 'reload'>;
};

/** A `LoadState` as a screen of its own, with a way back: for a page that has nothing to show until it is read. */
export function LoadScreen({ page: { status, error, reload }, ...look }: Props) {
  const navigation = useNavigation();
  return (
    <Screen header={<AppHeader />} scroll={false}>
      <LoadState
        status={status}
        error={error}
        onRetry={reload}
        onBack={() => navigation.canGoBack() && navigation.goBack()}
        skeleton={<DetailSkeleton hero={false} sections={3} />}
        {...look}
      />
    </Screen>
  );
}
