/*
 * Draws underlined tabs in a chip row, with an optional badge beside each label. A press only
 * reports the key; underline and colours follow when the caller passes it back as `active`.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, S } from '@/design/theme/admin';
import { AdminText } from './AdminText';
import { Bubble } from './adminStatus';
import { ChipRow } from './Chip';
import { Press } from './Press';

type Props<Key> = {
  tabs: readonly { key: Key; label: string; badge?: number | string | null }[];
  active?: Key;
  onChange(key: Key): void;
  accent?: string;
};

/** The views of one page. */
export function SubTabs<Key extends string>({ tabs, active, onChange, accent = C.brand }: Props<Key>) {
  // Each tab keeps a bottom border of 2, transparent when it is not active, so the labels do not
  // shift when the choice moves.
  return (
    <Stack background={C.surface} style={{ borderBottomWidth: 1, borderBottomColor: C.border }}>
      <ChipRow contentStyle={{ alignItems: 'stretch', minHeight: 40 }}>
        <Row role="tablist" align="stretch" gap={S.lg}>
          {tabs.map(({ key, label, badge }) => (
            <Press
              key={key}
              row
              gap={6}
              role="tab"
              selected={key === active}
              onPress={() => onChange(key)}
              style={{ borderBottomWidth: 2, borderBottomColor: key === active ? accent : 'transparent' }}
            >
              <AdminText look="bodyStrong" {...(key === active ? { color: accent, weight: 900 } : { color: C.muted })}>
                {label}
              </AdminText>
              <TintedBadge badge={badge} accent={accent} />
            </Press>
          ))}
        </Row>
      </ChipRow>
    </Stack>
  );
}

/** It shows a 0 too. */
export function TintedBadge({ badge, accent }: { badge?: number | string | null; accent: string }) {
  if (badge === undefined || badge === null) return null;
  // The added `22` is a hex alpha, 34 of 255 or about 13 percent. The accent must therefore be a
  // six-digit hex colour: `#336699` becomes `#33669922`, while a colour name would turn into an
  // invalid string.
  return <Bubble label={badge} color={accent} fill={`${accent}22`} height={17} padX={6} size={10} />;
}
