import { type ReactNode, useState } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { C } from '@/design/theme/jobs';
import { COLOR, RADIUS } from '@/design/theme/theme';
import { SendBox } from '@/shared/comments/SendBox';

type Props = {
  author: string;
  when: string;
  text: string;
  answer: string | null;
  /** Whoever it is about may answer once. */
  mayAnswer: boolean;
  replyLabel: string;
  placeholder: string;
  onAnswer(text: string): Promise<undefined>;
  alertTitle?: string;
  failed: string;
  /** Stands before the button that answers. */
  children?: ReactNode;
};

/** A question about a job, or what somebody says of a worker, with its one answer. */
export function AnsweredNote({ author, when, text, answer, mayAnswer, replyLabel, children, onAnswer, ...box }: Props) {
  const [isAnswering, setAnswering] = useState(false);
  const isOpen = mayAnswer && !answer;
  return (
    <Stack gap="xs" style={{ paddingTop: 10, borderTopWidth: 1, borderTopColor: COLOR.line }}>
      <Row gap="sm">
        <Icon name="person-circle-outline" tone="muted" />
        <Text grow size="meta" weight={800} lines={1}>
          {author}
        </Text>
        <Text size="label" tone="muted">
          {when}
        </Text>
      </Row>
      <Text leading={1.45} tone="body">
        {text}
      </Text>
      {answer ? (
        <Row gap="sm" pad="sm" align="flex-start" radius={RADIUS.sm} background={C.primarySoft}>
          <Icon name="return-down-forward" size={16} color={C.primaryDark} />
          <Text grow leading={1.45}>
            {answer}
          </Text>
        </Row>
      ) : null}
      <Row>
        {children}
        {isOpen && (
          <Button
            look="text"
            icon="arrow-undo"
            iconSize={15}
            color={C.primaryDark}
            label={replyLabel}
            expanded={isAnswering}
            onPress={() => setAnswering(!isAnswering)}
          />
        )}
      </Row>
      {isOpen && isAnswering && <SendBox autoFocus {...box} color={C.primaryDark} maxLength={300} onSend={onAnswer} />}
    </Stack>
  );
}
