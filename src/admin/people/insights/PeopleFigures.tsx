/*
 * Draws the summary figures of the user insights: headline counts, retention, profile
 * completeness, verification levels and the spread over cities. It holds no state and loads
 * nothing; the numbers and the chosen window come in as props. Most of its cards are also ways in,
 * as a press builds a drill request describing the wanted list and passes it to requestDrill.
 * Completeness tiers and verification levels share one kind of tile.
 */
import { Row, Stack } from '@/design/basics/Stack';
import { C, tone as coloursOf, R, S, type Tone } from '@/design/theme/admin';
import type { PeopleSummary } from '@/lib/api/admin/peopleInsights';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { KpiCard, KpiGrid } from '../../kit/charts/KpiCard';
import { PieByCity } from '../../kit/charts/ShareBars';
import { shortCount } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { Press } from '../../kit/Press';
import { RuledList } from '../../kit/RuledList';
import type { WindowKey } from '../../kit/windows';
import type { PageProps } from '../../shell/pageProps';
import { levelTone, tierColor, titleCase } from '../personLooks';

/**
 * The summary's fields are spread straight into the props, so its parts arrive as growth,
 * completeness, verification and cities next to the drill callback and the window.
 */
type Props = PeopleSummary & Pick<PageProps, 'requestDrill'> & { window: WindowKey };

/**
 * A null share means there is no figure and has to be caught first: null compares like 0 in
 * JavaScript and would otherwise end up as bad. The bounds are inclusive, so 30 is ok, 29 and 15
 * are warn, and 14 and a true 0 are bad.
 */
function retentionTone(share: number | null): Tone {
  if (share === null) return 'neutral';
  if (share >= 30) return 'ok';
  return share >= 15 ? 'warn' : 'bad';
}

/**
 * Inside this function window is the chosen time window, not the browser's global of that name.
 */
export function PeopleFigures({
  growth: { totals, retention },
  completeness,
  verification,
  cities,
  window,
  requestDrill,
}: Props) {
  // Sends the current window along, so the list opened covers the same span as the figure that was
  // pressed.
  const openNewUsers = () =>
    requestDrill({ kind: 'userlist', mode: 'signups', window, helpKey: 'new_users', title: 'New users' });
  return (
    <>
      <KpiGrid>
        <KpiCard
          label="New users"
          value={shortCount(totals.new_users)}
          accent={C.info}
          helpKey="new_users"
          onPress={openNewUsers}
        />
        <KpiCard
          label="DAU avg"
          value={shortCount(totals.dau_avg)}
          accent={C.success}
          hint="Active per day"
          helpKey="dau_avg"
          onPress={openNewUsers}
        />
        <KpiCard label="WAU" value={shortCount(totals.wau)} accent={C.purple} hint="7-day active" helpKey="wau" />
        <KpiCard label="MAU" value={shortCount(totals.mau)} hint="30-day active" helpKey="mau" />
      </KpiGrid>

      <Card title="Retention" note={`cohort ${shortCount(retention.cohort_size)}`}>
        <Row gap={S.sm}>
          {(['d1', 'd7', 'd30'] as const).map((day) => {
            // The day is both the field in the report and, in capitals, the label; it also
            // completes the help key, as in retention_d7. Adding a day therefore needs a matching
            // field and help entry.
            const share = retention[day];
            // One tone gives both the soft background and the text colour, so a tile's parts can't
            // disagree. A null share shows a dash on neutral colours, which sets it apart from a
            // measured 0%.
            const { fg, soft } = coloursOf(retentionTone(share));
            return (
              <Stack key={day} grow gap={2} pad={S.md} radius={R.md} background={soft}>
                <Row justify="space-between">
                  <AdminText look="micro" color={fg}>
                    {day.toUpperCase()}
                  </AdminText>
                  <HelpButton metricKey={`retention_${day}`} />
                </Row>
                <AdminText look="title" color={fg}>
                  {share === null ? '—' : `${share}%`}
                </AdminText>
              </Stack>
            );
          })}
        </Row>
      </Card>

      <Card title="Profile completeness" sub="Tap any tier to see those users." helpKey="completeness_tiers">
        <Row gap={S.sm}>
          {completeness.tiers.map(({ tier, ...share }) => (
            <ShareTile
              key={tier}
              label={tier.toUpperCase()}
              color={tierColor(tier)}
              {...share}
              onPress={() =>
                requestDrill({
                  kind: 'userlist',
                  mode: 'byTier',
                  tier,
                  helpKey: 'completeness_tiers',
                  title: `${titleCase(tier)} tier`,
                })
              }
            />
          ))}
        </Row>
      </Card>

      <Card title="Verification ladder" sub="Tap a level to see users at that level." helpKey="verification_levels">
        <Row gap={S.sm}>
          {verification.levels.map(({ level, ...share }) => (
            <ShareTile
              key={level}
              label={`L${level}`}
              color={coloursOf(levelTone(level)).fg}
              {...share}
              onPress={() =>
                requestDrill({
                  kind: 'userlist',
                  mode: 'byLevel',
                  level,
                  helpKey: 'verification_levels',
                  title: `Verification L${level}`,
                })
              }
            />
          ))}
        </Row>
      </Card>

      <Card title="Users by city" sub="Tap a city to drill into its neighborhoods." helpKey="city_distribution">
        <PieByCity
          total={cities.total}
          slices={cities.by_city.slice(0, 12).map((city) => ({ ...city, id: city.city_id }))}
          onSlicePress={({ id }) => requestDrill({ kind: 'citypie', cityId: id })}
        />
        <RuledList
          style={{ marginHorizontal: -S.xl }}
          rows={[
            {
              icon: 'globe-outline',
              title: 'Open full city + neighborhood explorer',
              // Leaves out cityId, unlike a press on a slice, which sends that city's id. The
              // chart holds at most 12 cities, so this row is also the way to those beyond them.
              // The chart's total comes from the report and isn't summed from the slices shown.
              onPress: () => requestDrill({ kind: 'citypie' }),
            },
          ]}
        />
      </Card>
    </>
  );
}

/**
 * The count and pct come from spreading what is left of a tier or level entry once its own key is
 * taken out, so their names have to match the report's fields.
 */
type TileProps = { label: string; color: string; count: number; pct: number; onPress(): void };

/**
 * The border is the tile's colour with two hex digits of alpha appended: "#112233" becomes
 * "#11223355", about a third opaque. This works only for six-digit hex colours; a named or rgb()
 * colour would give an invalid string.
 */
const ShareTile = ({ label, color, count: people, pct, onPress }: TileProps) => (
  <Press grow center gap={2} padY={S.md} radius={R.md} border={`${color}55`} onPress={onPress}>
    <AdminText look="badge" color={color} numberOfLines={1}>
      {label}
    </AdminText>
    <AdminText look="title">{shortCount(people)}</AdminText>
    <AdminText look="meta">{pct}%</AdminText>
  </Press>
);
