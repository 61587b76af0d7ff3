import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { C, R, S } from '@/design/theme/admin';
import { AdminText } from '../../kit/AdminText';
import { KindTag } from '../../kit/adminStatus';
import { asNumber, dotted, orDash } from '../../kit/formats';
import { PictureOrIcon } from './Photos';
import { spaced } from './wording';

type Maybe<Names extends string, Value> = { [Name in Names]?: Value | null };

export type Person = Maybe<'full_name' | 'avatar_url' | 'home_city_id' | 'neighborhoodName' | 'created_at', string> &
  Maybe<'reputation' | 'trust_rank' | 'verification_level' | 'walletNc' | 'hires' | 'rating', number> &
  Maybe<'banned' | 'event_banned' | 'is_news_banned' | 'is_moderator', boolean>;

type Props = {
  person: Person | null | undefined;
  /** What the person is here: "Poster", "Reporter". */
  label?: string;
  /** In place of the card where the account is gone. */
  unknown?: string;
  /** More chips, before the balance. */
  chips?: readonly string[];
};

export function PersonCard({ person, label, unknown = 'Unknown user', chips = [] }: Props) {
  if (!person) return <AdminText look="meta">{label ? `${label}: ${unknown}` : unknown}</AdminText>;
  const isBanned = person.banned || person.event_banned || person.is_news_banned;
  const level = asNumber(person.verification_level);
  const standing = [`Rep: ${asNumber(person.reputation)}`, `Trust: ${asNumber(person.trust_rank)}`, `L${level}`];
  const home = dotted(
    orDash(spaced(person.home_city_id)),
    person.neighborhoodName,
    !!person.hires && `${person.hires} hires`,
  );
  return (
    <Stack gap={S.md} pad={S.md} radius={R.md} background={C.surfaceSunken} border={isBanned ? C.bad : C.hairline}>
      <Row gap={S.md}>
        <PictureOrIcon uri={person.avatar_url} icon="person" side={36} radius={18} />
        <Stack grow gap={2}>
          <Row gap={S.sm}>
            <AdminText shrink look="rowTitle" numberOfLines={1}>
              {person.full_name || 'User'}
            </AdminText>
            {level >= 2 && <Icon name="shield-checkmark" size={14} color={C.good} />}
            {person.is_moderator ? <KindTag tone="identity" label="MOD" /> : null}
            {isBanned ? <KindTag tone="bad" label="BANNED" /> : null}
          </Row>
          <AdminText look="meta" numberOfLines={1}>{`📍 ${home}`}</AdminText>
        </Stack>
        <KindTag tone="accent" label={label} />
      </Row>
      <Row wrap gap={S.sm}>
        {[...standing, ...chips].map((chip) => (
          <KindTag key={chip} label={chip} />
        ))}
        {person.rating ? <KindTag tone="warn" label={`★ ${person.rating.toFixed(1)}`} /> : null}
        {typeof person.walletNc === 'number' && <KindTag tone="warn" label={`NC: ${person.walletNc}`} />}
      </Row>
    </Stack>
  );
}
