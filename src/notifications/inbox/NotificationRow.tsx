/*
 * Draws one inbox entry as a pressable card with an icon for its category, its title and age, its
 * text and a pill for the rows folded into it. The folding is done before, by collapseByGroup, so
 * the row only reads the result. Whether the entry is read decides the weight of the title, the
 * tint of the card and the dot at its end. A press goes to the parent, which changes the entry and
 * hands it back.
 */
import type { ModuleTopic } from '@/constants/modules';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/notifications';
import type { Glyph } from '@/design/theme/icons';
import { useWordWidth } from '@/design/theme/textScale';
import { COLOR, MODULE } from '@/design/theme/theme';
import { formatAge } from '@/lib/values/ages';
import type { InboxEntry } from './inboxRules';

type Meta = { name: Glyph; color: string };
/**
 * The annotation lets a plain string look up an entry, while `satisfies` makes the compiler demand
 * one for each ModuleTopic, so a new topic without an icon does not build.
 */
const CATEGORY_META: Record<string, Meta> = {
  account_security: { name: 'shield-checkmark', color: COLOR.danger },
  civic: { name: 'megaphone-outline', color: COLOR.danger },
  system: { name: 'settings-outline', color: COLOR.muted },
  admin_broadcast: { name: 'megaphone', color: COLOR.brand },
  marketing: { name: 'sparkles', color: COLOR.warn },
  wallet: { name: 'wallet', color: COLOR.success },
  chat: { name: 'chatbubble', color: COLOR.ink },
  rentals: { name: 'home', color: MODULE.rentals.accent },
  jobs: { name: 'briefcase', color: MODULE.jobs.accent },
  events: { name: 'calendar', color: MODULE.events.accent },
  marketplace: { name: 'cart', color: MODULE.market.accent },
  city_news: { name: 'newspaper', color: MODULE.news.accent },
  discover: { name: 'compass', color: MODULE.discover.accent },
  social: { name: 'people', color: MODULE.feed.accent },
  contest: { name: 'trophy', color: MODULE.offers.accent },
} satisfies Record<string, Meta> & Record<ModuleTopic, Meta>;
/**
 * A category that the table lacks still gets an icon, in the muted colour.
 */
const metaFor = (category: string) => CATEGORY_META[category] ?? { name: 'notifications' as const, color: COLOR.muted };
/**
 * Spread over the card only while the entry is unread, so a read card keeps its own background and
 * border.
 */
const UNREAD = { background: COLOR.brandTintAlt, border: COLOR.brand };

export function NotificationRow({ notification, onPress }: { notification: InboxEntry; onPress(): void }) {
  const t = useText();
  const { lang } = useLanguage();
  // The basis of the title in a row that wraps: when this width and the age do not fit side by
  // side, the age goes below.
  const titleWidth = useWordWidth('body', 1.7);
  // _stackCount includes the row that is shown, so the pill says one less: 3 folded rows give 2
  // more, and a count of 1 gives no pill.
  const { title, body, category, created_at, is_read, _stackCount } = notification;
  return (
    <Card row pad="md" onPress={onPress} style={{ marginBottom: 8 }} {...(is_read ? {} : UNREAD)}>
      <IconTile {...metaFor(category)} />
      <Stack grow gap={2}>
        <Row wrap gap="sm" style={{ rowGap: 0 }}>
          <Text grow lines={1} weight={is_read ? 600 : 800} style={{ flexBasis: titleWidth }}>
            {title || t('nox_notifications')}
          </Text>
          <Text size="label" tone="body">
            {formatAge(created_at, lang)}
          </Text>
        </Row>
        {body !== '' && (
          <Text lines={2} size="meta" tone="body">
            {body}
          </Text>
        )}
        {_stackCount > 1 && <Pill label={t('nib_n_more', { n: _stackCount - 1 })} />}
      </Stack>
      {!is_read && <Stack pad={4} radius={4} background={COLOR.brand} />}
    </Card>
  );
}
