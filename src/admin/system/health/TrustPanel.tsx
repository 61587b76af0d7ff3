/*
 * Shows how reporting and moderation are going, from one report that is split over four cards:
 * report rates, moderation latency, repeat offenders and the load on moderators. The header's
 * score is derived from the first report rate. People in the last two cards can be pressed, which
 * turns them into a record request and sends it up through requestDrill.
 */
import { Stack } from '@/design/basics/Stack';
import { readTrust } from '@/lib/api/admin/trust';
import { recordOf } from '../../drills/drillRecords';
import { Card } from '../../kit/Card';
import { BarList } from '../../kit/charts/BarList';
import { orDash } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { RuledList } from '../../kit/RuledList';
import { SectionHeader } from '../../kit/SectionHeader';
import { useReport } from '../../kit/useReport';
import type { PageProps } from '../../shell/pageProps';
import { KIND_LABELS } from '../../today/todayFigures';
import { fmtHours, toneAbove } from './measures';

/**
 * Three steps with strict limits: a rate of 51 gives 30, 50 and 21 give 60, and 20 gives 90. With
 * no rates at all the default of 0 applies, which gives 90.
 */
const scoreOf = (worstRate = 0) => (worstRate > 50 ? 30 : worstRate > 20 ? 60 : 90);

export function TrustPanel({ requestDrill }: PageProps) {
  // The score takes rates[0] as the worst rate, so it depends on readTrust listing the highest
  // first. It is withheld before the first answer and after a failed reload.
  const trust = useReport([], readTrust);
  // A bar's length is the rate times 0.015, capped at 1: 20 fills 0.3 of the width, 50 fills 0.75,
  // and from about 67 on the bar is full. Length and colour are set apart, so new colour limits do
  // not move the bars. A module without an entry in KIND_LABELS appears under its own key.
  return (
    <Stack grow>
      <SectionHeader
        title="Trust & safety"
        subtitle="Report rate · latency · repeat offenders · mod load"
        healthScore={trust.item && !trust.error ? scoreOf(trust.item.rates[0]?.per_1000) : null}
        rightSlot={<HelpButton metricKey="report_rate" size={16} />}
      />
      <Page onRefresh={trust.reload}>
        <Loaded of={trust} title="Trust could not load">
          {({ rates, latencies, offenders, moderators }) => (
            <>
              <Card title="Report rate (per 1000 listings)" helpKey="report_rate">
                <BarList
                  bars={rates.map(({ module, per_1000 }) => ({
                    label: KIND_LABELS[module] ?? module,
                    value: per_1000,
                    pct: Math.min(1, per_1000 * 0.015),
                    tone: toneAbove(per_1000, 20, 50),
                  }))}
                />
              </Card>
              <Card padded={false} title="Moderation latency" helpKey="moderation_latency">
                <RuledList
                  emptyLabel="Need decided items in the window."
                  rows={latencies.map(({ module, p50, p95, count }) => ({
                    title: KIND_LABELS[module] ?? module,
                    meta: `p50 ${fmtHours(p50)} · n ${count}`,
                    right: `p95 ${fmtHours(p95)}`,
                    tone: toneAbove(p95, 24, 72),
                  }))}
                />
              </Card>
              <Card padded={false} title="Repeat offenders (90d, 3+ strikes)" helpKey="repeat_offenders">
                <RuledList
                  emptyLabel="No repeat offenders. 🎉"
                  rows={offenders.map((person, place) => ({
                    title: `${place + 1}. @${person.handle}`,
                    meta: orDash(person.city_name),
                    tag: person.is_banned ? 'BANNED' : null,
                    tagTone: 'bad',
                    right: `${person.strikes} strikes`,
                    // In the System section the request reaches SystemScreen, which opens a person
                    // only for a record of kind userprofile. The place in the title is the index
                    // plus one, so the ranking is the order of the report.
                    onPress: () => requestDrill(recordOf(person)),
                  }))}
                />
              </Card>
              <Card title="Moderator workload" helpKey="moderator_load">
                <BarList
                  emptyLabel="No moderators yet, or no decisions tracked."
                  bars={moderators.slice(0, 12).map((person) => ({
                    label: `@${person.handle}`,
                    value: person.decisions,
                    // Takes the same route as an offender's row. The chart keeps the first twelve
                    // moderators in the order received and does no sorting of its own.
                    onPress: () => requestDrill(recordOf(person)),
                  }))}
                />
              </Card>
            </>
          )}
        </Loaded>
      </Page>
    </Stack>
  );
}
