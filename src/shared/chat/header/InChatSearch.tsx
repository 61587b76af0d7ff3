import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView } from 'react-native';
import { CloseButton } from '@/design/basics/CloseButton';
import { Icon } from '@/design/basics/Icon';
import { Input } from '@/design/basics/Input';
import { Row, Stack } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { friendlyError } from '@/design/language/friendlyError';
import { useText } from '@/design/texts/chat';
import { COLOR } from '@/design/theme/theme';
import { MIN_SEARCH_LENGTH, type SearchHit, searchChats } from '@/lib/api/chat/chatActions';
import type { ChatKind } from '@/lib/chat/chatModel';
import { formatDate } from '@/lib/values/dates';
import { LINE_ABOVE, LINE_BELOW } from '../dividers';

type Props = {
  module: ChatKind;
  threadId: string | null | undefined;
  lang?: string;
  onJump(messageId: string): void;
  onClose(): void;
};
type Answer = { query: string; hits: SearchHit[]; error?: unknown };

const PAUSE_MS = 300;

/** Finds messages of the open thread. It opens empty each time. */
export const InChatSearch = ({ visible, ...strip }: Props & { visible: boolean }) => visible && <Strip {...strip} />;

function Strip({ module, threadId, lang = 'en', onJump, onClose }: Props) {
  const t = useText();
  const [typed, setTyped] = useState('');
  const [answer, setAnswer] = useState<Answer | null>(null);
  const query = typed.trim();
  // Without a thread the backend would search all chats.
  const canSearch = query.length >= MIN_SEARCH_LENGTH && Boolean(threadId);
  const isLoading = canSearch && answer?.query !== query;

  useEffect(() => {
    if (!canSearch) return setAnswer(null);
    let isCurrent = true;
    const pause = setTimeout(async () => {
      const found = await searchChats({ query, module, threadId, limit: 30 }).then(
        (hits) => ({ hits }),
        (error: unknown) => ({ hits: [], error }),
      );
      if (isCurrent) setAnswer({ query, ...found });
    }, PAUSE_MS);
    return () => {
      isCurrent = false;
      clearTimeout(pause);
    };
  }, [canSearch, query, module, threadId]);

  return (
    <Stack background={COLOR.surface} style={LINE_BELOW}>
      <Row gap={8} style={{ paddingLeft: 12 }}>
        <Icon name="search" size={18} tone="muted" />
        <Input
          autoFocus
          returnKeyType="search"
          placeholder={t('icsx_search_in_this_chat_min')}
          value={typed}
          onChangeText={setTyped}
          style={{ flex: 1, minHeight: 44 }}
        />
        {isLoading && <ActivityIndicator accessibilityLabel={t('loading')} color={COLOR.brand} />}
        <CloseButton onPress={onClose} />
      </Row>
      {answer?.hits.length === 0 && !isLoading && (
        <Text size="meta" tone="muted" align="center" style={{ padding: 10 }}>
          {answer.error ? friendlyError(answer.error, lang) : t('icsx_no_messages_found')}
        </Text>
      )}
      <ScrollView keyboardShouldPersistTaps="handled" style={{ maxHeight: 220 }}>
        {answer?.hits.map(({ message_id, snippet, created_at }) => (
          <Tap key={message_id} row gap={8} padX={12} padY={6} style={LINE_ABOVE} onPress={() => onJump(message_id)}>
            <Icon name="chatbubble-outline" size={16} tone="brand" />
            <Text grow lines={2}>
              {snippet}
            </Text>
            <Text size="label" tone="muted">
              {formatDate(created_at, lang, 'dayMonth')}
            </Text>
          </Tap>
        ))}
      </ScrollView>
    </Stack>
  );
}
