/*
 * Lists the job invitations of the signed-in person and lets them accept or decline the ones still
 * unanswered. `readInvites` fits the rows to the shared list, `useTabRows` loads them, and each
 * card sends its answer and then calls `reload`, which also renews the tab counts. Pressing a card
 * opens the job post, and so does accepting. Once answered, a card shows a chip in place of its
 * two buttons.
 */
import { Row } from '@/design/basics/Stack';
import { Text } from '@/design/basics/Text';
import { useLanguage } from '@/design/language/language';
import { useText } from '@/design/texts/jobs';
import { type JobInvite, v3MyInvites, v3RespondInvite } from '@/lib/api/jobs/invitations';
import type { Part } from '@/lib/api/jobs/myWork';
import { payRange } from '@/lib/jobs/payRange';
import { useAction } from '@/lib/loading/useAction';
import { formatAge } from '@/lib/values/ages';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { CardList } from '../kit/CardList';
import { Age, OpeningCard } from '../kit/cardParts';
import { C, Chip, GhostButton, PrimaryButton, S, T } from '../kit/jobsKit';
import { isWorthShowing } from '../search/trust';
import { type TabProps, useTabRows } from './useTabRows';

/**
 * The shared list needs an `id` on every row, and an invitation carries `invite_id` instead, so it
 * is copied over. `invite_id` stays in place, because answering uses it.
 */
const readInvites = async (part: Part) =>
  (await v3MyInvites(null, part)).map((invite) => ({ ...invite, id: invite.invite_id }));

export function InvitesTab({ onChanged }: TabProps) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  const { rows, reload } = useTabRows(readInvites, onChanged);
  return (
    <CardList
      rows={rows}
      card={(row) => <Invite row={row} reload={reload} />}
      empty={{
        icon: 'mail-outline',
        title: t('mjx_no_invitations_yet'),
        body: t('mjx_complete_your_worker_profile_so'),
        ctaLabel: t('mjx_complete_my_profile'),
        onCta: () => navigate('MyWorkerProfile'),
      }}
    />
  );
}

function Invite({ row, reload }: { row: JobInvite; reload: () => Promise<unknown> }) {
  const t = useText();
  const { lang } = useLanguage();
  const { navigate } = useGatedNavigation();
  const open = () => navigate('JobCardDetail', { cardId: row.job_card_id });
  const answer = useAction(
    async (action: 'accepted' | 'declined') => {
      // The answer has to be stored first: if this fails, the job isn't opened and nothing is
      // reloaded.
      await v3RespondInvite(row.invite_id, action);
      // Opening comes before the reload, so the person doesn't wait for the list to see the job.
      // The list is still read again behind it, which swaps the buttons for the chip.
      if (action === 'accepted') open();
      await reload();
    },
    { title: t('mjx_could_not_do_that') },
  );
  // Used twice, on the card and in the words that are read aloud, so both give the same pay.
  const pay = payRange(row.pay_min_paise, row.pay_max_paise, row.pay_unit, lang);
  // This matters only when the status is neither 'pending' nor 'viewed', since those show the
  // buttons. Of what remains, everything but 'accepted' is shown as declined.
  const isAccepted = row.status === 'accepted';
  // The separator belongs to the rating, so that without one the employer's name stands alone.
  // `Number` accepts a rating that arrives as text, and one decimal is always shown: 4 becomes ` ·
  // ★ 4.0`.
  const rating = isWorthShowing(row.employer_rating) ? ` · ★ ${Number(row.employer_rating).toFixed(1)}` : '';
  return (
    <OpeningCard
      accent={C.purple}
      spoken={[row.title, pay, t('mjx_you_were_invited'), formatAge(row.created_at, lang)]}
      onPress={open}
      top={
        <>
          <Chip size="sm" tone="purple" icon="mail-open-outline" label={t('mjx_you_were_invited')} />
          <Age of={row.created_at} />
        </>
      }
      body={
        <>
          <Text {...T.cardTitle} lines={2}>
            {row.title}
          </Text>
          <Text {...T.section}>{pay}</Text>
        </>
      }
    >
      {row.message ? <Text {...T.body} lines={3} style={{ fontStyle: 'italic' }}>{`“${row.message}”`}</Text> : null}
      <Text {...T.meta}>{(row.employer_name || t('mjx_employer')) + rating}</Text>
      {row.status === 'pending' || row.status === 'viewed' ? (
        <Row gap={S.sm} align="stretch">
          <GhostButton label={t('mjx_decline')} disabled={answer.busy} onPress={() => answer.run('declined')} />
          <PrimaryButton
            compact
            icon="checkmark"
            label={t('mjx_apply_now')}
            loading={answer.busy}
            onPress={() => answer.run('accepted')}
            style={{ flex: 1 }}
          />
        </Row>
      ) : (
        <Chip tone={isAccepted ? 'success' : 'neutral'} label={t(isAccepted ? 'mjx_accepted' : 'mjx_declined')} />
      )}
    </OpeningCard>
  );
}
