import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { repliesOfOwner } from '@/constants/chat/quickReplies';
import { Button } from '@/design/basics/Button';
import { LoadState } from '@/design/basics/LoadState';
import { Stack } from '@/design/basics/Stack';
import { ChatSkeleton } from '@/design/basics/skeletons';
import { useText } from '@/design/texts/jobs';
import { useHasLargeLetters } from '@/design/theme/textScale';
import { COLOR } from '@/design/theme/theme';
import type { MessageRow } from '@/lib/chat/chatModel';
import { roleShort } from '@/lib/jobs/taxonomyLookups';
import { formatDate } from '@/lib/values/dates';
import { onKeyboardHeight } from '@/platform/focusedInput';
import { Strip } from '@/shared/chat/Strip';
import { ThreadFrame } from '@/shared/chat/ThreadFrame';
import type { RootRoutes } from '@/shared/navigation/routes';
import { ReportOther } from '../engagement/ReportOther';
import { useWork } from '../engagement/useWork';
import { reportTarget } from '../engagement/workSteps';
import { DealForm, type DealTerms } from './DealForm';
import { HireBubble } from './HireBubble';
import { HireRatingModal, RatingFooter, useRatingSheet } from './HireRating';
import { getChatProfile, getQuickReplies } from './hireChatProfiles';
import { ActiveDealCard } from './hireDealCards';
import { JobStrip } from './JobStrip';
import { PurgeNotice, RateBar, ReceiptBar } from './strips';
import { useDeal } from './useDeal';
import { type OpenHireThread, useHireThread } from './useHireThread';
import { useRing } from './useRing';

type Params = RootRoutes['HireChat'];

export function HireThread({ threadId, myId, params }: { threadId: string; myId: string; params: Params }) {
  const thread = useHireThread(threadId, myId, params.jumpToMessageId);
  const { messages, view } = thread;
  if (view) return <Conversation thread={{ ...thread, view }} params={params} />;
  return (
    <LoadState status={messages.status} error={messages.error} onRetry={messages.reload} skeleton={<ChatSkeleton />} />
  );
}

/** The group's opening questions are offered up to this many messages. */
const OPENING_MESSAGES = 3;

const CLOSED = {
  cancelled: 'hcx_this_conversation_was_cancelled_no',
  completed: 'hcx_this_job_is_complete_this',
} as const;

const isPlain = ({ message_type }: MessageRow) => ['text', 'photo', 'image'].includes(message_type ?? 'text');
const drawCard = (row: MessageRow, isMine: boolean) => (isPlain(row) ? null : <HireBubble {...{ row, isMine }} />);

/**
 * As the last time, else what the job offers or the worker asks. An amount without its own unit would be another wage: a
 * maid's month would become a day.
 */
function usualTerms({ active_deal: last, job, worker_pay }: OpenHireThread['view']): DealTerms {
  if (last && last.status !== 'rejected') return last;
  const pay = job?.pay_min_paise ? job : worker_pay;
  return { agreed_pay_paise: pay?.pay_min_paise ?? undefined, pay_unit: (pay ?? job)?.pay_unit ?? undefined };
}

/** Whether a keyboard takes its room. A browser only makes the window lower; on a phone, two apps side by side do that. */
function useIsTyping() {
  const [keyboard, setKeyboard] = useState(0);
  useEffect(() => onKeyboardHeight(setKeyboard), []);
  const { width, height } = useWindowDimensions();
  const [whole, setWhole] = useState({ width, height });
  if (width !== whole.width || height > whole.height) setWhole({ width, height });
  return keyboard > 0 || (Platform.OS === 'web' && width === whole.width && height < 0.75 * whole.height);
}

function Conversation({ thread, params }: { thread: OpenHireThread; params: Params }) {
  const { myId, lang, view, messages } = thread;
  const { conversation, my_role: myRole } = view;
  const t = useText();
  const navigation = useNavigation();
  const deal = useDeal(thread);
  const work = useWork(myRole, messages.reload);
  const ring = useRing(thread, deal.openForm);
  // What still waits for this side's word comes first.
  const isAsked = [...view.earlier_work, view.work].some((work) => work?.engagement_id === view.rating?.engagement_id);
  const [isReporting, setReporting] = useState(false);
  const rating = useRatingSheet(view.rating?.can_rate === true && !isAsked && !isReporting, messages.reload);
  const isTyping = useIsTyping();
  // An agreed deal can't be replaced. Once somebody calls its work done, the next is for another time.
  const mayPropose = !view.is_closed && view.active_deal?.status !== 'in_progress';
  const form = mayPropose ? deal.form : null;
  const isAgreed = conversation.status === 'in_progress';
  // After its work has ended, the chat goes on for some days.
  const closesOn = !view.is_closed && formatDate(conversation.closed_at, lang, 'dayMonth');
  const { icon, color } = getChatProfile(conversation.category_group);
  const who = myRole === 'worker' ? [t('hcx_employer')] : [t('hcx_worker'), roleShort(conversation.role, lang)];

  // On a small phone the form needs their room, and with large letters the messages do.
  const isLarge = useHasLargeLetters();
  const notices = !form && (
    <>
      <PurgeNotice />
      <RateBar myRole={myRole} pay={view.worker_pay} />
      {ring.receipt && <ReceiptBar receipt={ring.receipt} />}
    </>
  );

  return (
    <>
      <ThreadFrame
        thread={thread}
        partnerName={
          params.workerName || view.other_party?.name || t(myRole === 'worker' ? 'hcx_employer' : 'hcx_worker')
        }
        header={{ icon, iconColor: color, about: who.filter(Boolean).join(' · ') }}
        strips={
          // Whoever types reads the last messages meanwhile.
          !isTyping && (
            <>
              <JobStrip
                view={view}
                onRing={ring.mayRing ? ring.handleSendUrgent : undefined}
                onDeal={mayPropose ? () => (form ? deal.closeForm() : deal.openForm()) : undefined}
              />
              {!isLarge && notices}
            </>
          )
        }
        drawCard={drawCard}
        newest={
          !isTyping && (
            <Stack gap={8} padY={6}>
              {isLarge && notices}
              {closesOn && <Strip icon="time-outline" text={t('hcx_closes_on', { day: closesOn })} />}
              {!form && (
                <ActiveDealCard view={view} cityId={conversation.city_id} myUserId={myId} steps={deal} work={work} />
              )}
              {view.rating && <RatingFooter rating={view.rating} onRate={rating.open} />}
              {!form && reportTarget(view) && (
                <Button
                  look="text"
                  icon="flag-outline"
                  color={COLOR.dangerDark}
                  label={t('hdcx_report')}
                  onPress={() => setReporting(true)}
                />
              )}
            </Stack>
          )
        }
        form={
          form && (
            <DealForm
              categoryGroup={conversation.category_group}
              cityId={conversation.city_id}
              parentDeal={form.parentDeal}
              terms={form.parentDeal ?? usualTerms(view)}
              busy={deal.busy}
              onSubmit={deal.propose}
              onCancel={deal.closeForm}
            />
          )
        }
        closed={
          view.is_closed && {
            ...(view.other_party
              ? {
                  text: t(CLOSED[view.close_reason ?? 'completed']),
                  hint: t(
                    myRole === 'employer' && conversation.worker_profile_id
                      ? 'hcx_more_work'
                      : 'hcx_a_new_job_with_this',
                  ),
                }
              : { text: t('hcx_partner_has_left') }),
          }
        }
        composer={{
          firstText: params.prefillText,
          maxLength: 2000,
          quickReplies: {
            stage: isAgreed ? 'locked' : undefined,
            // The category's replies are an employer's questions.
            suggestions:
              myRole === 'worker'
                ? undefined
                : isAgreed
                  ? repliesOfOwner('hire', true, lang)
                  : getQuickReplies(conversation.category_group, lang),
            visible: isAgreed || messages.rows.length <= OPENING_MESSAGES,
            areDrafts: true,
          },
        }}
        onDeleted={navigation.goBack}
      />
      {/* Forms stand outside of the frame: what it shows gives way to the keyboard, and their words would go with it. */}
      <ReportOther view={view} visible={isReporting} onClose={() => setReporting(false)} />
      <HireRatingModal
        visible={rating.isOpen}
        engagementId={view.rating?.engagement_id ?? null}
        onClose={rating.close}
      />
    </>
  );
}
