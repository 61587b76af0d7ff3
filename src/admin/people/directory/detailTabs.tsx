/*
 * Draws the tabs of one user's record, each taking the full profile as its props and picking out
 * the part it needs. Activity, wallet, friends and interests are rendered straight from that
 * record. The quiz answers are not part of what the tab reads from it, so that tab fetches them by
 * profile id and groups them by category. Counters are described by tables, and the tabs share the
 * kit's cards, figures and ruled lists.
 */
import { Stack } from '@/design/basics/Stack';
import { C, type Tone } from '@/design/theme/admin';
import type { Glyph } from '@/design/theme/icons';
import { type AdminFullProfile, getQuizAnswers } from '@/lib/api/admin/personRecord';
import { Accordion } from '../../kit/Accordion';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Figures } from '../../kit/Figures';
import { asNumber, count, credits, dotted, moneyFromPaise, safeDateLabel } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import { formatAnswer, groupAnswers } from '../quizAnswers';
import { Tags } from '../Tags';

/**
 * A tuple, so the position of each entry matters. The field is tied to the keys of activity_stats,
 * which makes a misspelt or removed counter a type error instead of a blank figure.
 */
type Counter = [label: string, field: keyof AdminFullProfile['activity_stats'], icon: Glyph, color: string];

/**
 * The order here is the order on screen, filled in rows of three. A new counter needs only a line
 * here, as long as activity_stats has the field.
 */
const ACTIVITY: Counter[] = [
  ['Jobs Posted', 'jobs_posted', 'briefcase', C.accentText],
  ['Jobs Applied', 'jobs_applied', 'hand-left', C.identity],
  ['Jobs Completed', 'jobs_completed', 'checkmark-done', C.good],
  ['Rentals Posted', 'rentals_posted', 'home', C.identity],
  ['Rentals Rented', 'rentals_rented', 'key', C.identity],
  ['Listings Posted', 'listings_posted', 'pricetag', C.accentText],
  ['Listings Sold', 'listings_sold', 'cart', C.good],
  ['Events Created', 'events_created', 'calendar', C.identity],
  ['Events Attended', 'events_attended', 'people', C.identity],
  ['News Posted', 'news_posted', 'newspaper', C.bad],
  ['Discover Posts', 'discover_posted', 'compass', C.accentText],
  ['Contest Entries', 'contest_entries', 'trophy', C.identity],
  ['Reports Filed', 'reports_filed', 'flag', C.bad],
  ['Reports Received', 'reports_received', 'alert-circle', C.warn],
];
/**
 * These figures are read from activity_stats too, not from the wallet, so they don't depend on the
 * user having a wallet record.
 */
const FINANCES: Counter[] = [
  ['NC Added', 'nc_added', 'trending-up', C.good],
  ['NC Spent', 'nc_spent', 'trending-down', C.bad],
  ['Transactions', 'total_transactions', 'swap-horizontal', C.identity],
];

/**
 * Both tables go through the same mapping. Object.entries keeps the order in which the two string
 * keys are written, so module activity comes first. Each title is heading and React key at once
 * and so has to be unique.
 */
export function ActivityTab({ activity_stats: stats }: AdminFullProfile) {
  return Object.entries({ 'MODULE ACTIVITY': ACTIVITY, 'FINANCIAL SUMMARY': FINANCES }).map(([title, counters]) => (
    <Card key={title} title={title}>
      <Figures
        columns={3}
        figures={counters.map(([label, field, icon, color]) => ({ label, icon, color, value: count(stats[field]) }))}
      />
    </Card>
  ));
}

/**
 * The wallet can be missing. The balances card is still drawn then, with undefined passed to the
 * formatters and Frozen reading "No", while the transactions card is left out. In the list, an
 * amount above zero gets a green down arrow and an added plus; zero and negative amounts take the
 * red up arrow with no sign added here.
 */
export function WalletTab({ wallet }: AdminFullProfile) {
  // Falls back to an empty list both without a wallet and without transactions, so the length
  // check below needs no further guard.
  const moves = wallet?.recent_transactions ?? [];
  return (
    <>
      <Card title="WALLET BALANCES">
        <Figures
          figures={[
            { label: 'NC Balance', value: count(wallet?.nc_balance), icon: 'wallet', color: C.accentText },
            { label: 'Money (₹)', value: moneyFromPaise(wallet?.money_balance_paise), icon: 'cash', color: C.good },
            {
              label: 'Frozen',
              icon: 'snow',
              ...(wallet?.is_frozen ? { value: 'YES', color: C.bad } : { value: 'No', color: C.good }),
            },
          ]}
        />
      </Card>
      {moves.length > 0 && (
        <Card title="RECENT TRANSACTIONS" padded={false}>
          <RuledList
            rows={moves.map(({ amount, type, created_at }) => ({
              title: type,
              meta: safeDateLabel(created_at),
              ...(amount > 0
                ? { icon: 'arrow-down-circle', iconTint: C.good, right: `+${credits(amount)}` }
                : { icon: 'arrow-up-circle', iconTint: C.bad, right: credits(amount) }),
            }))}
          />
        </Card>
      )}
    </>
  );
}

/**
 * The heading counts all friends while the list stops at 20: with 35 friends it reads "FRIENDS
 * (35)" above 20 rows. With none, the heading is dropped and the empty label stands alone.
 */
export const FriendsTab = ({ friends }: AdminFullProfile) => (
  <Card title={friends.length ? `FRIENDS (${friends.length})` : undefined} padded={false}>
    <RuledList
      emptyLabel="No friends yet"
      rows={friends.slice(0, 20).map((friend) => ({
        tone: 'ok',
        title: friend.full_name || 'User',
        meta: dotted(friend.home_city_id, `Since ${safeDateLabel(friend.since)}`),
      }))}
    />
  </Card>
);

/**
 * Thresholds are tested from the top down and include their lower bound: 0.8 gives accent, 0.65
 * ok, 0.3 identity and 0.29 neutral. Reordering the tests would let a lower threshold catch the
 * higher weights.
 */
function weightTone(weight: number): Tone {
  if (weight >= 0.8) return 'accent';
  if (weight >= 0.5) return 'ok';
  return weight >= 0.3 ? 'identity' : 'neutral';
}

/**
 * The label shows the weight to one decimal, but the tone is chosen from the unrounded weight. A
 * weight of 0.78 therefore reads "0.8" and still gets the ok tone, not accent.
 */
export const InterestsTab = ({ interests }: AdminFullProfile) => (
  <Card title={interests.length ? `INTERESTS (${interests.length})` : undefined}>
    <Tags
      emptyLabel="No tracked interests"
      tags={interests.map(({ keyword, category, weight, source }) => ({
        label: dotted(keyword || category, asNumber(weight).toFixed(1), source),
        tone: weightTone(weight),
      }))}
    />
  </Card>
);

/**
 * Needs only the profile's id. The request belongs to this component, so it isn't made until the
 * tab is rendered.
 */
export function QnATab({ profile }: AdminFullProfile) {
  // The id is the report's key as well as the argument of the request, which ties the answers to
  // the person they belong to.
  const report = useReport(profile.id, () => getQuizAnswers(profile.id));
  return (
    <Loaded of={report} title="Answers unavailable">
      {(answers) => {
        // Returning here keeps an empty result from showing a "0 ANSWERS" line above an empty
        // accordion.
        if (answers.length === 0) return <EmptyLine>No questions answered yet.</EmptyLine>;
        // Each group becomes one accordion item. Its heading and icon come from the group's first
        // answer, with "Other" and a price tag when that answer has none. The badge counts the
        // group's own answers.
        const items = groupAnswers(answers).map(({ key, first, answers: own }) => ({
          key,
          label: first.category_label_en || first.category || 'Other',
          icon: (first.category_icon || 'pricetag-outline') as Glyph,
          badge: own.length,
          content: own.map((answer) => (
            <Stack key={answer.question_id} gap={2}>
              <AdminText>{answer.question_en}</AdminText>
              <AdminText look="bodyStrong">{formatAnswer(answer)}</AdminText>
              <AdminText look="meta">{safeDateLabel(answer.answered_at)}</AdminText>
            </Stack>
          )),
        }));
        // The first number counts answers and the second counts groups: seven answers in three
        // groups read "7 ANSWERS · 3 CATEGORIES".
        return (
          <>
            <AdminText look="micro">{`${answers.length} ANSWERS · ${items.length} CATEGORIES`}</AdminText>
            <Accordion items={items} />
          </>
        );
      }}
    </Loaded>
  );
}
