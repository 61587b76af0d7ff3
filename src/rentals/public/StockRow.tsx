import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { at, atf } from '@/design/texts/listingForms';
import { MOST_OF_A_KIND } from '@/lib/rentals/unitTypes';
import { Counter } from '@/shared/schemaForm/Counter';
import { Captioned } from './units/Captioned';

type Props = {
  total?: number;
  /** Not given while posting: nothing is out yet. */
  occupied?: number;
  busy?: boolean;
  onChange: (total: number, occupied: number) => void;
  lang?: string;
  title?: string;
  note?: string;
};

/** How many identical things a listing has, and how many of them are rented out. */
export function StockRow({ total = 1, occupied, busy, onChange, lang = 'en', title, note }: Props) {
  const free = Math.max(total - (occupied ?? 0), 0);
  return (
    <Card>
      <Row gap="sm">
        <Text grow size="title" weight={800}>
          {title ?? at('st_title', lang)}
        </Text>
        <Pill tone={free > 0 ? 'success' : 'neutral'} label={atf('st_free', lang, { n: free })} />
      </Row>
      <Row gap="lg" align="flex-end">
        <Captioned caption={at('st_total', lang)}>
          <Counter
            name={at('st_total', lang)}
            value={total}
            min={1}
            max={MOST_OF_A_KIND}
            disabled={busy}
            onChange={(count) => onChange(count, Math.min(occupied ?? 0, count))}
          />
        </Captioned>
        {occupied !== undefined && (
          <Captioned caption={at('st_out', lang)}>
            <Counter
              name={at('st_out', lang)}
              tone="good"
              value={occupied}
              min={0}
              max={total}
              disabled={busy}
              onChange={(out) => onChange(total, out)}
            />
          </Captioned>
        )}
      </Row>
      <Text size="meta" leading={1.4} tone="muted">
        {note ?? atf('st_note', lang, { free, total })}
      </Text>
    </Card>
  );
}
