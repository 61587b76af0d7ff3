import type { ReactNode } from 'react';
import { Button } from '@/design/basics/Button';
import { Icon } from '@/design/basics/Icon';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { useFooterPadding } from '@/design/theme/insets';
import { COLOR, SPACE } from '@/design/theme/theme';
import type { OnAction } from '../manage/requestActions';
import { holdsDeposit, isClosed, isOut } from '../manage/requestFacts';
import { RentalComposer } from './RentalComposer';
import type { RentalThread } from './useRentalThread';

type Props = { thread: RentalThread; partnerName: string; onAction: OnAction };

/** All below the messages: the way to cancel, and the composer or why there is none. */
export function ChatFooter({ thread, partnerName, onAction }: Props) {
  const t = useText();
  const { request, uid, features } = thread;
  const { iBlocked, blockedMe } = features.block;
  const canCancel = !isClosed(request) && !isOut(request) && !request.cancel_requested_at;
  const cancelLabel = !holdsDeposit(request)
    ? 'rm_cancel_request'
    : request.owner_id === uid
      ? 'rm_cancel_return_deposit'
      : 'rm_cancel_collect_deposit';

  if (isClosed(request))
    return (
      <NoComposer icon="lock-closed" text={t('x_rental_management_this_chat_is_closed_messaging')}>
        <Button
          look="outlined"
          icon="flag"
          color={COLOR.escalated}
          label={t('rm_report_a_problem')}
          onPress={() => onAction('report_problem', request)}
        />
      </NoComposer>
    );

  return (
    <>
      {canCancel && (
        <Stack padX="md" padY="xs">
          <Button
            look="outlined"
            least={36}
            padY={2}
            color={COLOR.dangerDark}
            text={{ size: 'meta' }}
            label={t(cancelLabel)}
            onPress={() => onAction('cancel', request)}
          />
        </Stack>
      )}
      {iBlocked || blockedMe ? (
        <NoComposer icon="hand-left-outline" text={t(iBlocked ? 'rm_blocked_user' : 'rm_cant_message')}>
          {iBlocked && <Button look="text" label={t('rmx_unblock')} onPress={features.toggleBlock} />}
        </NoComposer>
      ) : (
        <RentalComposer {...{ thread, partnerName }} />
      )}
    </>
  );
}

function NoComposer({ icon, text, children }: { icon: Glyph; text: string; children: ReactNode }) {
  const paddingBottom = useFooterPadding();
  return (
    <Stack gap="sm" padX="lg" background={COLOR.fill} style={{ paddingTop: SPACE.md, paddingBottom }}>
      <Row center gap="sm">
        <Icon name={icon} size={16} />
        <Text shrink size="meta" tone="body">
          {text}
        </Text>
      </Row>
      {children}
    </Stack>
  );
}
