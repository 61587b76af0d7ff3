/*
 * Draws a column of cards whose headers fold their content in and out. A single piece of state,
 * the key of the open card, decides for all of them, so opening one closes the one that was open
 * before.
 */
import { type ReactNode, useState } from 'react';
import { Icon } from '@/design/basics/Icon';
import { Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { AdminText } from './AdminText';
import { Card, RULE } from './Card';
import { IconTile } from './IconTile';
import { Press } from './Press';
import { TintedBadge } from './SubTabs';

type Item = {
  /**
   * Must be unique in the list: two items with the same key would open together and clash as React
   * keys.
   */
  key: string;
  label: string;
  subtitle?: string;
  icon?: Glyph;
  badge?: number | string | null;
  /**
   * With an icon it has to be a colour of the form #rrggbb, because `1A` is appended for the
   * tile's ground: 26 of 255, about 10% opacity.
   */
  accent?: string;
  /**
   * Mounted only while its card is open, so state kept inside it is lost on closing.
   */
  content: ReactNode;
};

/** Cards of which at most one is open. */
export function Accordion({ items, initialKey }: { items: readonly Item[]; initialKey?: string }) {
  // Undefined means that all are closed, which is also what pressing the open card sets.
  // `initialKey` counts at mount only.
  const [openKey, setOpenKey] = useState(initialKey);
  return (
    <Stack gap={S.sm}>
      {items.map(({ key, label, subtitle, icon, badge, accent = C.brand, content }) => {
        const isOpen = key === openKey;
        return (
          <Card key={key} padded={false}>
            <Press
              row
              variant="row"
              gap={S.md}
              padX={S.lg}
              padY={S.md}
              expanded={isOpen}
              onPress={() => setOpenKey(isOpen ? undefined : key)}
            >
              {icon && <IconTile icon={icon} color={accent} fill={`${accent}1A`} side={28} radius={R.sm} />}
              <Stack grow gap={1}>
                <AdminText look="bodyStrong">{label}</AdminText>
                {subtitle ? (
                  <AdminText look="small" size={11} lines={1}>
                    {subtitle}
                  </AdminText>
                ) : null}
              </Stack>
              <TintedBadge badge={badge} accent={accent} />
              <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={14} color={C.muted} />
            </Press>
            {isOpen && (
              <Stack gap={S.md} pad={S.lg} style={RULE}>
                {content}
              </Stack>
            )}
          </Card>
        );
      })}
    </Stack>
  );
}
