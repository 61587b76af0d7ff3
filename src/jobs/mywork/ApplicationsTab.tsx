/*
 * Lists what the signed-in person has applied for, together with work agreed on in a chat. Both
 * kinds come from one request, and `job_card_id` tells them apart: a row that has it is drawn as
 * an application and opens the job post, a row without it opens the conversation.
 * `applicationLook` turns a status into the colour and icon of either card. Nothing here changes a
 * row, so this tab needs no `onChanged` and reads its rows straight from `useMyRows`.
 */
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { type TextKey, useText } from '@/design/texts/jobs';
import { type MyWorkRow, v3MyWork } from '@/lib/api/jobs/myWork';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { formatAge } from '@/lib/values/ages';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { useCity } from '@/state/CityProvider';
import { formatPay } from '../chat/hireWords';
import { applicationLook } from '../kit/applicationStatus';
import { CardList } from '../kit/CardList';
import { Age, OpeningCard } from '../kit/cardParts';
import { Chip, GhostButton, T, TONES } from '../kit/jobsKit';
import { useMyRows } from '../kit/useMyRows';

export function ApplicationsTab() {
  const t = useText();
  const { navigate } = useGatedNavigation();
  return (
    <CardList
      rows={useMyRows(v3MyWork)}
      card={(row) => (row.job_card_id ? <Application row={row} /> : <AgreedWork work={row} />)}
      empty={{
        icon: 'document-text-outline',
        title: t('mjx_no_applications_yet'),
        body: t('mjx_apply_to_a_job_and'),
        ctaLabel: t('mjx_browse_jobs'),
        onCta: () => navigate('Jobs', { mode: 'WORK' }),
      }}
    />
  );
}

/** Work that was agreed on in a chat, with no application to show it. */
function AgreedWork({ work }: { work: MyWorkRow }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  // Such a row is always drawn as hired, whatever its own status says.
  const { tone, icon } = applicationLook('hired');
  const role = roleLabel(work.role, lang);
  // With no agreed amount, or an amount of zero, `pay` is null and the card leaves that line out.
  const pay = work.agreed_pay_paise ? formatPay(work.agreed_pay_paise, work.pay_unit, lang) : null;
  const state = t('mjx_work_running');
  // The row may hold null here, which is turned into undefined for the route.
  const open = () => navigate('HireChat', { conversationId: work.conversation_id ?? undefined });
  return (
    <OpeningCard
      accent={TONES[tone].fg}
      spoken={[role, work.employer_name, pay, state]}
      onPress={open}
      top={<Chip size="sm" tone={tone} icon={icon} label={state} />}
      body={
        <>
          <Text {...T.cardTitle} lines={2}>
            {[role, work.employer_name].filter(Boolean).join(' · ')}
          </Text>
          {pay && <Text {...T.body}>{pay}</Text>}
        </>
      }
    >
      <GhostButton icon="chatbubble-outline" tone="success" label={t('mjx_message_the_employer')} onPress={open} />
    </OpeningCard>
  );
}

/**
 * Only in these states can the fate of the post replace the applicant's own status on the card.
 * Someone who is hired or rejected already has an answer, and that answer stays.
 */
const WAITING = ['pending', 'viewed', 'shortlisted'];
/**
 * Keyed by the post's `card_status`. A status that isn't listed, or a missing one, finds nothing
 * here, and the card then shows the application's own state.
 */
const ENDS: Record<string, TextKey> = {
  filled: 'mjx_post_filled',
  expired: 'mjx_post_expired',
  removed: 'mjx_post_removed',
};

function Application({ row }: { row: MyWorkRow }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const cityId = useCity().selectedCity?.id;
  // From here on the card goes by the `status` that `applicationLook` returns, not by
  // `row.status`.
  const { status, ...look } = applicationLook(row.status);
  // Who still waits reads how the post stands.
  const end = WAITING.includes(status) && ENDS[row.card_status ?? ''];
  // An ended post borrows only the colours of a rejection. With `status` 'viewed' and
  // `card_status` 'filled', the chip reads `mjx_post_filled` in the rejected tone, but `status` is
  // still 'viewed', so the button to message the employer stays and the one for similar jobs
  // doesn't appear.
  const { tone, icon } = end ? applicationLook('rejected') : look;
  const title = row.title || t('mjx_job');
  const role = row.role && roleLabel(row.role, lang);
  // The key is put together from the status, so every status that `applicationLook` can return
  // needs its own `mjx_status_` text.
  const state = t(end || `mjx_status_${status}`);
  return (
    <OpeningCard
      accent={TONES[tone].fg}
      spoken={[title, role, state, formatAge(row.since, lang)]}
      onPress={() => navigate('JobCardDetail', { cardId: row.job_card_id ?? '' })}
      top={
        <>
          <Chip size="sm" tone={tone} icon={icon} label={state} />
          <Age of={row.since} />
        </>
      }
      body={
        <>
          <Text {...T.cardTitle} lines={2}>
            {title}
          </Text>
          {role ? (
            <Text {...T.body} lines={1}>
              {role}
            </Text>
          ) : null}
        </>
      }
    >
      {status === 'rejected' && (
        <GhostButton
          icon="search"
          label={t('mjx_see_similar_jobs')}
          onPress={() => navigate('JobResults', { mode: 'WORK', cityId, role: row.role })}
        />
      )}
      {status !== 'rejected' && status !== 'withdrawn' && (
        <GhostButton
          icon="chatbubble-outline"
          tone={status === 'hired' ? 'success' : 'neutral'}
          label={t('mjx_message_the_employer')}
          onPress={() => navigate('HireChat', { applicationId: row.id })}
        />
      )}
    </OpeningCard>
  );
}
