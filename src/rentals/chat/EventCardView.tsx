import { Button } from '@/design/basics/Button';
import { Card } from '@/design/basics/Card';
import { Icon } from '@/design/basics/Icon';
import { Pill } from '@/design/basics/Pill';
import { Row, Stack } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { type TextKey, useText } from '@/design/texts/rentals';
import type { Glyph } from '@/design/theme/icons';
import { COLOR, MODULE, RADIUS, SPACE } from '@/design/theme/theme';
import type { MessageRow } from '@/lib/chat/chatModel';
import { formatDate } from '@/lib/values/dates';
import { ChatAvatar } from '@/shared/chat/header/ChatAvatar';
import type { OnAction, RentalRequestAction } from '../manage/requestActions';
import type { CardContext, CardTone } from './cardModel';
import { eventCardOf } from './eventCardOf';

const TONES: Record<CardTone, { color: string; icon: Glyph }> = {
  success: { color: COLOR.successDark, icon: 'checkmark-circle' },
  danger: { color: COLOR.dangerDark, icon: 'alert-circle' },
  warn: { color: COLOR.warn, icon: 'arrow-undo' },
  brand: { color: COLOR.brandDeep, icon: 'notifications' },
  escalated: { color: COLOR.escalated, icon: 'swap-horizontal' },
  muted: { color: COLOR.muted, icon: 'ellipse-outline' },
  info: { color: MODULE.news.dark, icon: 'information-circle' },
};

/** One without a tone is optional, and stands back behind the step that is due. */
const BUTTONS: Record<RentalRequestAction, [label: TextKey, icon: Glyph, tone?: CardTone]> = {
  approve: ['rm_c_approve', 'checkmark', 'success'],
  decline: ['rm_c_decline', 'close', 'danger'],
  cancel: ['rm_cancel_request', 'close', 'danger'],
  accept_agreement: ['rm_c_agree_continue', 'document-text', 'success'],
  deposit_reminder: ['rm_c_send_reminder', 'notifications', 'brand'],
  pay_deposit_cash: ['rm_c_hand_deposit', 'cash', 'info'],
  confirm_cash_received: ['rm_c_cash_received_ack', 'checkmark', 'success'],
  owner_returned_cash: ['rm_c_returned_cash', 'cash', 'success'],
  renter_confirmed_cash_return: ['rm_c_got_cash_back', 'checkmark', 'success'],
  not_yet: ['rm_c_deposit_not_back', 'time'],
  not_over: ['rm_c_not_over', 'time'],
  begin: ['rm_c_begun', 'checkmark', 'success'],
  show_pickup_code: ['rm_c_show_pickup_code', 'key', 'info'],
  verify_pickup_code: ['rm_c_verify_pickup_code', 'keypad', 'info'],
  show_return_code: ['rm_c_show_return_code', 'key', 'info'],
  verify_return_code: ['rm_c_verify_return_code', 'keypad', 'info'],
  take_pickup_photos: ['rm_c_pickup_photos', 'camera'],
  take_return_photos: ['rm_c_return_photos', 'camera'],
  initiate_return: ['rm_c_initiate_return', 'arrow-undo', 'warn'],
  complete: ['rm_c_mark_completed', 'checkmark-done', 'success'],
  confirm_cash_rent_paid: ['rm_c_paid_rent_cash', 'cash', 'brand'],
  confirm_cash_rent_received: ['rm_c_cash_rent_received', 'cash', 'success'],
  report_problem: ['rm_c_report_problem', 'flag'],
  rate: ['rm_c_rate', 'star', 'brand'],
  accept_offer: ['rm_c_accept', 'checkmark', 'success'],
  counter_offer: ['rm_c_counter', 'swap-horizontal', 'escalated'],
  confirm_visit: ['rm_c_confirm_visit', 'checkmark', 'success'],
  propose_visit: ['rm_c_suggest_time', 'time', 'info'],
};

type Props = { row: MessageRow; context: CardContext; onAction: OnAction };

export function EventCardView({ row, context, onAction }: Props) {
  const { request, isOwner, lang, t } = context;
  const { tone, title, body, note, actions = [], labels } = eventCardOf(row, context);
  const { color, icon } = TONES[tone];
  const offered = actions.filter((action) => action !== false);
  return (
    <Card
      gap="sm"
      pad="md"
      radius={RADIUS.sm}
      border={COLOR.lineStrong}
      style={{ marginTop: SPACE.md, borderLeftWidth: 4, borderLeftColor: color }}
    >
      <Row gap="sm" align="flex-start">
        <Icon name={icon} size={18} color={color} />
        <Text grow weight={800}>
          {title}
        </Text>
        <Text size="label" tone="muted">
          {formatDate(row.created_at, lang, 'chatTime')}
        </Text>
      </Row>
      {row.kind === 'request_opened' && isOwner && <RenterStrip renter={row.payload?.renter ?? {}} />}
      {body ? (
        <Text leading={1.45} tone="body">
          {body}
        </Text>
      ) : null}
      {note ? (
        <Text size="label" weight={800} tone={note.startsWith('✓') ? 'successDark' : 'warn'}>
          {note}
        </Text>
      ) : null}
      {offered.length > 0 && (
        <Row wrap gap="sm">
          {offered.map((action) => {
            const [label, picture, fill] = BUTTONS[action];
            return (
              <Button
                key={action}
                look={fill ? 'filled' : 'outlined'}
                color={fill ? TONES[fill].color : COLOR.body}
                padX="md"
                icon={picture}
                iconSize={16}
                label={t(labels?.[action] ?? label)}
                onPress={() => onAction(action, request, Number(row.payload?.offered_total_paise) || undefined)}
                style={{ flexGrow: 1, flexShrink: 1 }}
              />
            );
          })}
        </Row>
      )}
    </Card>
  );
}

type Renter = { avatar_url?: string; name?: string; verification_level?: number; completed_rentals?: number };

function RenterStrip({ renter }: { renter: Renter }) {
  const t = useText();
  const level = renter.verification_level ?? 0;
  return (
    <Row gap="sm">
      <ChatAvatar avatarUrl={renter.avatar_url} />
      <Stack grow gap={2}>
        <Text weight={800}>{renter.name || t('x2_rental_management_renter')}</Text>
        <Row wrap gap="xs">
          {level >= 2 && <Pill tone="success" label={t('rm_verified_l', { n: level })} />}
          <Pill label={t('rm_prior_rentals', { n: renter.completed_rentals ?? 0 })} />
        </Row>
      </Stack>
    </Row>
  );
}
