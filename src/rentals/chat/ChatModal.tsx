import { repliesOfOwner } from '@/constants/chat/quickReplies';
import { Button } from '@/design/basics/Button';
import { Screen } from '@/design/basics/Screen';
import { Row, Stack } from '@/design/basics/Stack';
import { a11yLabel } from '@/design/language/labels';
import { useText } from '@/design/texts/rentals';
import { COLOR } from '@/design/theme/theme';
import { getCategorySchema } from '@/lib/api/rentals/categories';
import type { RentalRequest } from '@/lib/api/rentals/records';
import type { MessageRow } from '@/lib/chat/chatModel';
import { useItem } from '@/lib/loading/useItem';
import { unitWords } from '@/lib/rentals/unitTypes';
import { Modal } from '@/platform/Modal';
import { Strip } from '@/shared/chat/Strip';
import { ThreadFrame } from '@/shared/chat/ThreadFrame';
import type { OnAction } from '../manage/requestActions';
import { holdsDeposit, isChatOpen } from '../manage/requestFacts';
import { type CardContext, cardContext, kindOf } from './cardModel';
import { EventCardView } from './EventCardView';
import { eventCardOf } from './eventCardOf';
import { type ThreadStep, threadSteps } from './threadSteps';
import { useRentalThread } from './useRentalThread';

type Props = {
  request: RentalRequest;
  uid: string;
  /** A message to scroll to. */
  jumpTo?: string;
  /** When it grows, the chat is read again at once. */
  stepsTaken: number;
  onAction: OnAction;
  onClose: () => void;
};

const WORDS = ['text', 'voice'];

/** The chat of one request, in which every step of the rental is taken. */
export function ChatModal({ uid, onAction, onClose, ...opened }: Props) {
  const t = useText();
  const { thread, request, refresh } = useRentalThread({ ...opened, uid });
  const { presence, lang } = thread;
  const isOwner = request.owner_id === uid;
  const isPending = request.status === 'pending';
  const isAlone = !(isOwner ? request.renter_id : request.owner_id);
  const profile = isOwner ? request.renter_profile : request.owner_profile;
  const partnerName =
    profile?.full_name || presence?.full_name || t(isOwner ? 'x2_rental_management_renter' : 'rd_owner');
  const { title, category, subcategory } = request.rental_items ?? {};
  const hasRoomType = lang === 'hi' && request.unit_id && category;
  const schema = useItem(
    [category, subcategory],
    hasRoomType ? () => getCategorySchema({ category, subcategory }) : null,
  );
  const inWords = unitWords(schema.item?.unitTemplate.fields, lang);
  const context = cardContext(request, thread.messages.rows, uid, lang, inWords);
  const isCard = (row: MessageRow) => !WORDS.includes(kindOf(row));
  const drawCard = (row: MessageRow) => (isCard(row) ? <EventCardView {...{ row, context, onAction }} /> : null);
  const steps = threadSteps(
    request,
    thread.messages.rows.filter(isCard).map((row) => eventCardOf(row, context)),
  );

  return (
    <Modal
      visible
      statusBarTranslucent
      navigationBarTranslucent
      animationType="slide"
      accessibilityLabel={t('rm_rental_chat')}
      onRequestClose={onClose}
    >
      <Screen scroll={false} background={COLOR.surface}>
        <ThreadFrame
          {...{ thread, partnerName, drawCard }}
          header={{
            onBack: null,
            title,
            about: title && t('rm_chat_with', { name: partnerName }),
            avatarUrl: profile?.avatar_url,
            buttons: (usual) => [
              ...usual,
              { icon: 'close', color: COLOR.ink800, a11y: a11yLabel('a11y_close'), onPress: onClose },
            ],
          }}
          newest={
            !isOwner &&
            request.rental_still_out && (
              <Stack padY={6}>
                <Strip
                  icon="time-outline"
                  color={COLOR.warn}
                  background={COLOR.warnTint}
                  text={t(`rm_still_out_${request.rental_still_out === 'said' ? 'said' : 'maybe'}`)}
                />
              </Stack>
            )
          }
          actions={isChatOpen(request) && <ThreadSteps {...{ context, steps, onAction }} />}
          closed={
            (!isChatOpen(request) || isAlone) && {
              text: t(isAlone ? 'deal_partner_gone' : 'x_rental_management_this_chat_is_closed_messaging'),
              onReport: () => onAction('report_problem', request),
            }
          }
          composer={{
            maxLength: 500,
            safety: t('x_rental_management_nuvato_never_holds_money_pay'),
            quickReplies: {
              stage: isPending ? undefined : 'locked',
              suggestions: isOwner ? repliesOfOwner('rental', !isPending, lang) : undefined,
            },
          }}
          menuItems={[
            { icon: 'refresh', color: COLOR.body, label: a11yLabel('a11y_refresh'), onPress: () => void refresh() },
          ]}
          onDeleted={onClose}
        />
      </Screen>
    </Modal>
  );
}

const COLORS: Partial<Record<ThreadStep, string>> = {
  begin: COLOR.successDark,
  complete: COLOR.successDark,
  cancel: COLOR.dangerDark,
};

type StepsProps = { context: CardContext; steps: ThreadStep[]; onAction: OnAction };

function ThreadSteps({ context: { request, isOwner, t }, steps, onAction }: StepsProps) {
  if (steps.length === 0) return null;
  const whoseDeposit = isOwner ? 'rm_cancel_return_deposit' : 'rm_cancel_collect_deposit';
  const labels = {
    begin: t('rm_c_begun'),
    complete: t('rm_c_mark_completed'),
    not_yet: t('rm_c_deposit_not_back'),
    not_over: t('rm_c_not_over'),
    cancel: t(holdsDeposit(request) ? whoseDeposit : 'rm_cancel_request'),
    report_problem: t('rm_c_report_problem'),
    rate: t('rm_c_rate'),
  };
  return (
    <Row wrap gap="sm" padX="md" padY="xs">
      {steps.map((step) => (
        <Button
          key={step}
          look="outlined"
          least={36}
          padY={2}
          color={COLORS[step] ?? COLOR.body}
          text={{ size: 'meta' }}
          label={labels[step]}
          onPress={() => onAction(step, request)}
          style={{ flexGrow: 1, flexShrink: 1 }}
        />
      ))}
    </Row>
  );
}
