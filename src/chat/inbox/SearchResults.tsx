import { useEffect, useState } from 'react';
import { Card } from '@/design/basics/Card';
import { IconTile } from '@/design/basics/IconTile';
import { LoadState } from '@/design/basics/LoadState';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/chat';
import { type SearchHit, searchChats } from '@/lib/api/chat/chatActions';
import { useItem } from '@/lib/loading/useItem';
import { CardList } from '../CardList';
import { INBOX_KIND_STYLES, timeLabel } from './inboxLooks';

const TYPING_PAUSE_MS = 300;

export function SearchResults({ query, onOpen }: { query: string; onOpen(hit: SearchHit): void }) {
  const t = useText();
  const [settled, setSettled] = useState<string>();
  useEffect(() => {
    const timer = setTimeout(setSettled, TYPING_PAUSE_MS, query);
    return () => clearTimeout(timer);
  }, [query]);
  const found = useItem([query], settled === query ? () => searchChats({ query, limit: 50 }) : null);

  return (
    <CardList
      rows={found.item ?? []}
      keyOf={(hit) => `${hit.module}_${hit.message_id}`}
      draw={(hit) => <Hit hit={hit} onOpen={onOpen} />}
      otherwise={
        <LoadState
          status={found.status === 'ready' ? 'empty' : found.status}
          error={found.error}
          onRetry={found.reload}
          empty={{ icon: 'search-outline', title: t('cix_no_messages_found') }}
        />
      }
    />
  );
}

function Hit({ hit, onOpen }: { hit: SearchHit; onOpen(hit: SearchHit): void }) {
  const { lang } = useLanguage();
  const kind = INBOX_KIND_STYLES[hit.module] ?? INBOX_KIND_STYLES.hire;
  return (
    <Card row pad={12} onPress={() => onOpen(hit)}>
      <IconTile name={kind.icon} size={36} iconSize={16} color={kind.accent} background={kind.tint} />
      <Stack grow gap={2}>
        <Row gap="sm">
          <Text grow size="label" weight={800} color={kind.dark}>
            {kind[lang]}
          </Text>
          <Text size="label" tone="muted">
            {timeLabel(hit.created_at)}
          </Text>
        </Row>
        <Text lines={2} leading={1.4}>
          {hit.snippet}
        </Text>
      </Stack>
    </Card>
  );
}
