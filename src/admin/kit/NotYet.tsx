import { EmptyState } from './EmptyState';

/** Stands in for every page and drill of the console that isn't built. */
export const NotYet = ({ onBack }: { onBack?: () => void; facet?: string }) => (
  <EmptyState
    kind="neutral"
    icon="construct-outline"
    title="Not yet"
    body="This page of the console is not built yet."
    actionLabel="Back"
    onAction={onBack}
  />
);
