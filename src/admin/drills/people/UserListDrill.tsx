/*
 * Lists the people behind one figure, in four modes that share a single screen. The mode selects a
 * title and a read function, the report runs that function, and `rowOf` turns each user into a row
 * that opens the person when pressed. Signups alone get window chips and the breakdowns by
 * neighbourhood and age.
 */
import { useState } from 'react';
import { C, type Tone, tone } from '@/design/theme/admin';
import { adminActiveUsers, adminSignupCohort, adminUsersByFilter, type ListedUser } from '@/lib/api/admin/peopleLists';
import { Card } from '../../kit/Card';
import { PieByCity } from '../../kit/charts/ShareBars';
import { dateLabel, dotted, orDash } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { type ListRow, RuledList } from '../../kit/RuledList';
import { useSteadyReport } from '../../kit/useSteadyReport';
import { WindowChips } from '../../kit/WindowChips';
import { DrillScreen } from '../DrillScreen';
import type { DrillProps } from '../drillProps';

/**
 * Keyed by the tier in lower case. Bronze and gold share a tone, so it is the tag's words that
 * tell them apart.
 */
const TIER_TONES: Record<string, Tone> = { bronze: 'warn', silver: 'neutral', gold: 'warn', verified: 'ok' };

/** The people behind a count: who signed up, who was active, or who has a tier or a level. */
export function UserListDrill({ mode, cityId, neighborhoodId, tier, level, ...drill }: DrillProps['userlist']) {
  // Seeded once from the drill; after that only the chips change it, so outside signups it stays
  // as given.
  const [window, setWindow] = useState(drill.initialWindow);
  // All four entries are built at each render, but each read is a closure, so the three that are
  // not chosen send no request. The tier and level modes share one call and pass null for the
  // filter they do not use.
  const { title, read } = {
    signups: { title: 'Signups', read: () => adminSignupCohort(window, cityId, neighborhoodId) },
    active: { title: 'Active users', read: () => adminActiveUsers(window, cityId) },
    byTier: { title: `${tier ?? 'Tier'} users`, read: () => adminUsersByFilter(tier, null, cityId) },
    byLevel: { title: `Level ${level} users`, read: () => adminUsersByFilter(null, level, cityId) },
  }[mode];
  // The key lists every value the reads close over. A new filter has to be added here as well, or
  // a change of it would not count as a new question.
  const list = useSteadyReport([mode, window, cityId, neighborhoodId, tier, level], read);

  // `total` counts all matches, while `rows` may hold fewer: with 50 rows out of 320 the card is
  // titled 'Users (showing 50 of 320)'.
  return (
    <DrillScreen
      title={drill.title ?? title}
      subtitle={list.item ? `${list.item.total} ${list.item.total === 1 ? 'user' : 'users'}` : undefined}
      accent={C.info}
      helpKey={drill.helpKey}
      onBack={drill.onBack}
      onRefresh={list.reload}
    >
      {mode === 'signups' && <WindowChips bleed value={window} onChange={setWindow} />}
      <Loaded of={list}>
        {({ total, rows, by_neighborhood, by_age_bucket }) => (
          <>
            {mode === 'signups' && (
              <Card title="By neighborhood">
                <PieByCity slices={by_neighborhood.map(({ name, count }) => ({ name: name ?? 'Unknown', count }))} />
              </Card>
            )}
            {mode === 'signups' && by_age_bucket.length > 0 && (
              <Card title="By age">
                <PieByCity slices={by_age_bucket.map(({ bucket, count }) => ({ name: bucket, count }))} />
              </Card>
            )}
            <Card padded={false} title={total > rows.length ? `Users (showing ${rows.length} of ${total})` : 'Users'}>
              <RuledList
                emptyLabel="No users in this filter."
                rows={rows.map((user) => ({ ...rowOf(user), onPress: () => drill.onOpenUser(user) }))}
              />
            </Card>
          </>
        )}
      </Loaded>
    </DrillScreen>
  );
}

/**
 * The handle is already the title, so a full name equal to it is passed to `dotted` as false
 * instead of being said twice.
 */
function rowOf({ handle, full_name, completeness_tier, age_years, ...user }: ListedUser): ListRow {
  const tierTone = TIER_TONES[completeness_tier];
  // Compared with null rather than tested for truth, so an age of 0 still reads '0 yrs'.
  const age = age_years !== null && `${age_years} yrs`;
  return {
    id: user.user_id,
    icon: 'person',
    iconTint: tone(tierTone).fg,
    title: `@${handle}`,
    tag: completeness_tier.toUpperCase(),
    tagTone: tierTone,
    meta: dotted(full_name !== handle && full_name, orDash(user.city_name), user.neighborhood_name, age),
    right: `L${user.verification_level} · ${user.profile_completeness}%`,
    rightSub: dateLabel(user.created_at, { day: '2-digit', month: 'short' }),
  };
}
