import { Pill } from '@/design/basics/Pill';

/** The number beside a page's title. */
export function CountPill({ count }: { count: number | string }) {
  return (
    <Pill tone="brand" label={count} padX={12} text={{ size: 'body', weight: 900 }} style={{ alignSelf: 'center' }} />
  );
}
