import { Pill } from '@/design/basics/Pill';
import { COLOR } from '@/design/theme/theme';

/** The number beside a page's title. */
export function CountPill({ count }: { count: number | string }) {
  return (
    <Pill
      tone="brand"
      label={count}
      padX={12}
      border={COLOR.brandBorder}
      text={{ size: 'body', weight: 900 }}
      style={{ alignSelf: 'center' }}
    />
  );
}
