import type { ReactNode } from 'react';
import { EmptyLine } from './AdminText';
import { Button } from './Button';
import { errorText } from './dialogs';
import { EmptyState, Skeleton } from './EmptyState';
import type { Next } from './useQueue';

type Read = {
  error: unknown;
  reload(): unknown;
  /** Only the next page failed, and `LoadMore` says why. */
  nextFailed?: boolean;
};
type Wording = {
  /** Above the error. */
  title?: string;
  /** The sentence for an error that has none of its own. */
  failed?: string;
};

/** Why a read failed, and the way to try again. Nothing while it hasn't. */
export function LoadError({ of, title = 'Could not load', failed }: Wording & { of: Read }) {
  if (!of.error || of.nextFailed) return null;
  const body = errorText(of.error, failed);
  return <EmptyState kind="error" title={title} body={body} actionLabel="Try again" onAction={of.reload} />;
}

type Props<Data> = Wording & {
  of: Read & { item: Data | null; status: string };
  /** In place of the grey cards. */
  loading?: ReactNode;
  /** The title where the backend answers that there is no such thing. */
  missing?: string;
  children(data: Data): ReactNode;
};

/** Draws a report only once it has come, so that a failed read never looks like zeros or an empty list. */
export function Loaded<Data>({ of, loading = <Skeleton />, missing = 'Not found', children, ...wording }: Props<Data>) {
  if (of.status === 'loading') return loading;
  return (
    <>
      <LoadError of={of} {...wording} />
      {of.status === 'missing' && !of.error && <EmptyState kind="neutral" title={missing} />}
      {of.item !== null && children(of.item)}
    </>
  );
}

type ListProps<Row> = Wording & {
  of: Read & { item: readonly Row[] | null; status: string } & Partial<Next>;
  empty: string;
  /** Above the rows. */
  intro?: ReactNode;
  children(row: Row): ReactNode;
};

/** The rows of a report, or of a queue with the way to its next page. */
export function LoadedList<Row>({ of, empty, intro, children, ...wording }: ListProps<Row>) {
  return (
    <Loaded of={of} {...wording}>
      {(rows) => (
        <>
          {rows.length > 0 && intro}
          {rows.length === 0 && !of.hasMore && <EmptyLine>{empty}</EmptyLine>}
          {rows.map((row) => children(row))}
          <LoadMore of={of} />
        </>
      )}
    </Loaded>
  );
}

/** The way to the next page and, where that failed, why. */
export function LoadMore({ of, label = 'Load more' }: { of: Partial<Next>; label?: string }) {
  if (!of.hasMore) return null;
  return (
    <>
      {of.nextFailed && of.error ? <EmptyLine>{errorText(of.error)}</EmptyLine> : null}
      <Button
        size="md"
        kind="outline"
        label={of.nextFailed ? 'Try again' : label}
        busy={of.loading === 'more'}
        onPress={of.loadMore}
      />
    </>
  );
}
