import { ask } from '@/design/overlays/ask';
import { at, type TextKey } from '@/design/texts/rentals';
import { getMyRatingsForRequest } from '@/lib/api/rentals/ratings';
import type { HandoverStage, RentalDispute, RentalRequest } from '@/lib/api/rentals/records';
import {
  acceptRentalAgreement,
  acceptRentalOffer,
  activateRental,
  cancelRentalRequest,
  completeRentalRequest,
  confirmCashReceived,
  confirmCashRent,
  confirmRentalVisit,
  initiateReturn,
  ownerDecideRentalRequest,
  ownerReturnedCash,
  promiseCashDeposit,
  renterConfirmedCashReturn,
  sayNotOver,
  sayNotYet,
  sendDepositReminder,
} from '@/lib/api/rentals/requestSteps';
import { showAlert } from '@/platform/alert';
import { hasDeposit, holdsDeposit, type Role } from './requestFacts';
import { trackRequest } from './trackRequest';

type AtStage = { request: RentalRequest; stage: HandoverStage };

/** A sheet that a step opens. It is remounted each time, so nothing typed for one request shows for another. */
export type StepSheet =
  | ({ kind: 'code' | 'verify' | 'photos' } & AtStage)
  | { kind: 'rating' | 'fileDispute' | 'completed'; request: RentalRequest }
  | { kind: 'respond'; dispute: RentalDispute };

export type ActionContext = {
  request: RentalRequest;
  role: Role;
  lang: string;
  /** The sum on the offer whose button was pressed. */
  offeredPaise?: number;
  open(sheet: StepSheet): void;
  /** Goes on once the person has agreed to the step's notice. */
  afterDisclaimer(
    step: 'mark_completed' | 'pay_deposit' | 'acknowledge_cash' | 'verify_code',
    goOn: () => unknown,
  ): void;
  /** Sends a step, tells of a failure, and reloads. */
  send(step: () => Promise<unknown>, failed?: TextKey): void;
};

/** What each button of a rental's chat does. Whose turn it is, the backend decides. */
export function requestActions({ request, role, lang, offeredPaise, open, afterDisclaimer, send }: ActionContext) {
  const ofRequest = { requestId: request.id };
  const t = (key: TextKey) => at(key, lang);
  const tell = (title: TextKey, body?: TextKey) => showAlert(t(title), body && t(body));
  const confirm = (title: TextKey, message: TextKey, yes: TextKey, isDestructive = false) =>
    ask({ title: t(title), message: t(message), yes: t(yes), isDestructive });

  const simple =
    (step: (asked: typeof ofRequest) => Promise<unknown>, told?: [TextKey, TextKey?], event?: string) => () =>
      send(async () => {
        await step(ofRequest);
        if (event) trackRequest(event, request);
        if (told) tell(...told);
      });
  const show = (kind: 'code' | 'verify' | 'photos', stage: HandoverStage) => () => open({ kind, request, stage });

  async function decide(approve: boolean) {
    await ownerDecideRentalRequest({ ...ofRequest, approve, reason: approve ? null : 'Declined' });
    trackRequest(approve ? 'request_approved' : 'request_declined', request);
    if (approve) tell('rm_approved');
  }

  async function complete() {
    const { both_done, deposit_due } = await completeRentalRequest(ofRequest);
    trackRequest('booking_completed', request);
    if (both_done) open({ kind: 'completed', request });
    else tell('rm_confirmed', deposit_due ? `rm_waiting_deposit_${role}` : 'rm_waiting_other');
  }

  async function depositIsBack() {
    const { status } = await renterConfirmedCashReturn(ofRequest);
    if (status === 'completed') open({ kind: 'completed', request });
    else if (request.cancel_requested_at) tell('rm_cancellation_finalised', 'rm_cancellation_finalised_body');
    else tell('rm_t_rental_closed'); // nobody had said that it began, though it may have
  }

  async function cancel() {
    const { status } = await cancelRentalRequest(ofRequest);
    if (status === 'cancelled') tell('cancelled');
    else tell('rm_cancel_waits', 'rm_cancel_waits_body');
  }

  async function rate() {
    const { personRating } = await getMyRatingsForRequest(ofRequest);
    if (!personRating) open({ kind: 'rating', request });
    else tell(personRating.is_default ? 'rm_rating_closed' : 'rm_already_rated');
  }

  return {
    async approve() {
      if (await confirm('rm_approve_q', 'rm_approve_msg', 'rm_c_approve')) send(() => decide(true));
    },
    async decline() {
      if (await confirm('rm_decline_q', 'rm_are_you_sure', 'rm_c_decline', true)) send(() => decide(false));
    },
    async initiate_return() {
      if (await confirm('rm_return_q', 'x_rental_management_ready_to_return', 'x_rental_management_return'))
        send(() => initiateReturn(ofRequest));
    },
    async cancel() {
      const message = t(holdsDeposit(request) ? `rm_cancel_${role}_deposit` : 'rm_cannot_be_undone');
      if (
        await ask({
          title: t('rm_cancel_rental_q'),
          message,
          yes: t('rm_cancel_rental'),
          no: t('mm_keep'),
          isDestructive: true,
        })
      )
        send(cancel, 'rm_cancel_failed');
    },
    async complete() {
      // Others can have a thing as soon as its owner says that it is back.
      const isOwnersWord = role === 'owner' && request.flow_bucket === 'short_term';
      const question = {
        title: t('rm_is_back_q'),
        message: t(hasDeposit(request) ? 'rm_is_back_msg_deposit' : 'rm_is_back_msg'),
        yes: t('rm_is_back'),
        no: t('rm_c_not_yet'),
      };
      if (!isOwnersWord || (await ask(question))) afterDisclaimer('mark_completed', () => send(complete));
    },
    pay_deposit_cash: () =>
      afterDisclaimer(
        'pay_deposit',
        simple(
          promiseCashDeposit,
          ['x_rental_management_noted', 'x_rental_management_the_owner_has_been_notified'],
          'deposit_promise_direct',
        ),
      ),
    confirm_cash_received: () =>
      afterDisclaimer(
        'acknowledge_cash',
        simple(
          confirmCashReceived,
          [
            'rm_deposit_acknowledged',
            request.status === 'approved' ? 'x_rental_management_the_renter_has_been_notified' : undefined,
          ],
          'cash_deposit_confirmed',
        ),
      ),
    deposit_reminder: () =>
      send(async () => {
        if ((await sendDepositReminder(ofRequest)).already_reminded)
          return tell('rm_reminded_before', 'rm_reminded_before_body');
        trackRequest('deposit_reminder_sent', request);
        tell('rm_reminder_sent', 'rm_reminder_sent_body');
      }),
    owner_returned_cash: () =>
      send(async () => {
        await ownerReturnedCash(ofRequest);
        tell('rm_cash_return_logged', request.cancel_requested_at ? 'rm_cash_return_logged_body' : undefined);
      }, 'rm_cash_return_failed'),
    renter_confirmed_cash_return: () => send(depositIsBack),
    not_yet: simple(sayNotYet, ['x_rental_management_noted', 'rm_not_yet_told']),
    not_over: simple(sayNotOver, ['x_rental_management_noted', 'rm_not_yet_told']),
    begin: simple(activateRental),
    confirm_cash_rent_paid: simple(confirmCashRent, ['x_rental_management_logged', 'rm_owner_notified_receipt']),
    confirm_cash_rent_received: simple(confirmCashRent, ['x_rental_management_logged', 'rm_cash_rent_confirmed_body']),
    accept_offer: simple((asked) => acceptRentalOffer({ ...asked, seenTotalPaise: offeredPaise })),
    confirm_visit: simple(confirmRentalVisit),
    accept_agreement: simple(acceptRentalAgreement),
    counter_offer: () => tell('rm_counter_offer', 'rm_counter_how_to'),
    propose_visit: () => tell('rm_suggest_a_time', 'x_rental_management_send_a_free_text_message'),
    show_pickup_code: show('code', 'pickup'),
    show_return_code: show('code', 'return'),
    verify_pickup_code: () => afterDisclaimer('verify_code', show('verify', 'pickup')),
    verify_return_code: () => afterDisclaimer('verify_code', show('verify', 'return')),
    take_pickup_photos: show('photos', 'pickup'),
    take_return_photos: show('photos', 'return'),
    report_problem: () => open({ kind: 'fileDispute', request }),
    rate: () => send(rate),
  };
}

export type RentalRequestAction = keyof ReturnType<typeof requestActions>;
export type OnAction = (action: RentalRequestAction, request: RentalRequest, offeredPaise?: number) => void;
