import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Pill } from '@/design/basics/Pill';
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import type { FriendRequestEntry, Person } from '@/lib/api/chat/friendships';
import { trustTone } from '@/lib/news/trustTiers';
import { timeAgo } from '@/lib/values/ages';
import { PersonBlock } from './PersonBlock';

export type ListedRequest = FriendRequestEntry & { user: Person; cityName: string | null };
type Props = { item: ListedRequest; busy: boolean };

export function IncomingCard({ item, busy, onAction }: Props & { onAction(answer: 'accept' | 'decline'): void }) {
  const t = useText();
  return (
    <Card border={COLOR.lineStrong}>
      <Requested item={item} isIncoming />
      <Row gap={8}>
        <Button
          grow
          padX={8}
          color={COLOR.successDark}
          icon="checkmark-circle"
          label={t('fr_accept')}
          disabled={busy}
          onPress={() => onAction('accept')}
        />
        <Button
          grow
          padX={8}
          look="outlined"
          color={COLOR.body}
          icon="close-circle"
          label={t('fr_decline')}
          disabled={busy}
          onPress={() => onAction('decline')}
        />
      </Row>
    </Card>
  );
}

export function SentCard({ item, busy, onCancel }: Props & { onCancel(): void }) {
  const t = useText();
  return (
    <Card border={COLOR.lineStrong}>
      <Requested item={item} />
      <Button
        look="tinted"
        color={COLOR.dangerDark}
        icon="close-circle-outline"
        label={t('fr_cancel_request')}
        disabled={busy}
        onPress={onCancel}
      />
    </Card>
  );
}

function Requested({
  item: { user, cityName, created_at },
  isIncoming,
}: {
  item: ListedRequest;
  isIncoming?: boolean;
}) {
  const t = useText();
  const { lang } = useLanguage();
  const rank = user.trust_rank ?? 0;
  const trust = trustTone(rank);
  return (
    <PersonBlock
      user={user}
      cityName={cityName}
      showBio={isIncoming}
      mark={user.verification_level ? 'verified' : null}
      end={isIncoming ? undefined : <Pill tone="brand" icon="time-outline" label={t('fr_sent_badge')} />}
    >
      {rank > 0 && (
        <Pill
          label={t('fr_tr', { n: rank })}
          color={trust.text}
          background={trust.tint}
          text={{ size: 'micro' }}
          style={{ alignSelf: 'center' }}
        />
      )}
      <Text size="micro" weight={700} tone="muted">
        {timeAgo(created_at, lang)}
      </Text>
    </PersonBlock>
  );
}
