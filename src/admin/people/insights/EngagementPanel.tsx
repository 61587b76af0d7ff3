/*
 * Shows how people use the app: when they are active, which modules they touch, which mode and
 * language they use, and who is most active. All four cards are fed by one report, so they load
 * and fail together, and each has its own text for when its part is empty. The mode and language
 * bars share one small component that joins a fixed segment table to the counts in the report.
 * Pressing a power user hands that person's record to requestDrill.
 */
import { C, SHARE_COLOURS } from '@/design/theme/admin';
import { engagementReport } from '@/lib/api/admin/peopleInsights';
import { recordOf } from '../../drills/drillRecords';
import { EmptyLine } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { Heatmap } from '../../kit/charts/Heatmap';
import { SegmentedBar } from '../../kit/charts/ShareBars';
import { orDash, shortCount } from '../../kit/formats';
import { Loaded } from '../../kit/Loaded';
import { RuledList } from '../../kit/RuledList';
import { useReport } from '../../kit/useReport';
import type { PageProps } from '../../shell/pageProps';
import { Rank } from './Rank';

/**
 * Each key has to match a key of the report's mode counts, because Mix looks the number up by it.
 * The order here is the order of the segments in the bar.
 */
const MODE_SEGMENTS = [
  { key: 'easy', label: 'Easy mode', color: C.brand },
  { key: 'full', label: 'Full mode', color: C.info },
  { key: 'unknown', label: 'Not reported yet', color: C.neutral },
];
/**
 * Has the same shape as the mode table, which is what lets Mix accept both. The keys are looked up
 * in the report's language counts.
 */
const LANG_SEGMENTS = [
  { key: 'hi', label: 'Hindi', color: C.success },
  { key: 'en', label: 'English', color: C.purple },
  { key: 'unknown', label: 'Not set', color: C.neutral },
];

/**
 * Module colours in the adoption bar go by place, not by name, so a module changes colour when its
 * position in the report changes. The heatmap wants bare numbers, so each row's hour objects are
 * reduced to their active count. Power users are ranked by their index plus one, which relies on
 * the report delivering them in order.
 */
export function EngagementPanel({ requestDrill }: Pick<PageProps, 'requestDrill'>) {
  const report = useReport('engagement', engagementReport);
  return (
    <Loaded of={report} title="Engagement unavailable">
      {({ heatmap, adoption, mix, powerUsers }) => (
        <>
          <Card title="Activity heatmap (last 30d)" helpKey="activity_heatmap">
            {heatmap.matrix.length ? (
              <Heatmap color={C.info} matrix={heatmap.matrix.map(({ hours }) => hours.map(({ active }) => active))} />
            ) : (
              <EmptyLine>Need user_events to populate this. (Tracking now live.)</EmptyLine>
            )}
          </Card>
          <Card
            title="Feature adoption"
            sub={`${shortCount(adoption.total_users)} total users · % who touched each module in last 30d`}
            helpKey="feature_adoption"
          >
            {adoption.rows.length ? (
              <SegmentedBar
                segments={adoption.rows.map(({ module, users }, place) => ({
                  label: module,
                  value: users,
                  color: SHARE_COLOURS[place],
                }))}
                formatter={(users) => `${shortCount(users)} users`}
              />
            ) : (
              <EmptyLine>No adoption data yet.</EmptyLine>
            )}
          </Card>
          <Card
            title="Easy vs Full · Hindi vs English"
            sub={`${shortCount(mix.active_users)} people active in last 30d · each counted once`}
            helpKey="mode_lang_mix"
          >
            {mix.active_users ? (
              <>
                <Mix segments={MODE_SEGMENTS} people={mix.mode} />
                <Mix segments={LANG_SEGMENTS} people={mix.lang} />
              </>
            ) : (
              <EmptyLine>No activity yet.</EmptyLine>
            )}
          </Card>
          <Card title="Power users (this week)" helpKey="power_users" padded={false}>
            <RuledList
              emptyLabel="No active users yet."
              rows={powerUsers.rows.map((person, index) => ({
                id: person.user_id,
                left: <Rank value={index + 1} />,
                title: `@${person.handle || 'anonymous'}`,
                meta: orDash(person.city_name),
                right: `${shortCount(person.event_count)} events`,
                rightSub: `${person.modules_touched} modules`,
                // Passes the whole row to recordOf, not just the id.
                onPress: () => requestDrill(recordOf(person)),
              }))}
            />
          </Card>
        </>
      )}
    </Loaded>
  );
}

/**
 * Joins segments to counts by key, then drops those with no count, whether zero or absent: easy
 * 30, full 0 and unknown 5 give two segments. The key is taken out first, so only label, colour
 * and value reach the bar. Being a const below the panel, it is read when the panel renders, by
 * which time the module has finished loading.
 */
const Mix = ({ segments, people }: { segments: typeof MODE_SEGMENTS; people: Record<string, number> }) => (
  <SegmentedBar
    segments={segments.map(({ key, ...look }) => ({ ...look, value: people[key] })).filter(({ value }) => value)}
    formatter={(value) => `${shortCount(value)} people`}
  />
);
