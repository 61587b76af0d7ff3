/*
 * Lists the experiments with the results of their variants, and shows how app code can record
 * exposures. One report feeds the subtitle, the empty state and the cards. Each card turns its
 * variants into rows through rowOf, which asks liftOf how a variant compares with the control.
 */
import { Stack } from '@/design/basics/Stack';
import { C } from '@/design/theme/admin';
import { listExperiments, type VariantResult } from '@/lib/api/admin/experiments';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { EmptyState } from '../../kit/EmptyState';
import { percent } from '../../kit/formats';
import { HelpButton } from '../../kit/help/HelpButton';
import { Loaded } from '../../kit/Loaded';
import { Page } from '../../kit/Page';
import { type ListRow, RuledList } from '../../kit/RuledList';
import { SectionHeader } from '../../kit/SectionHeader';
import { useReport } from '../../kit/useReport';
import { liftOf } from './lift';

/**
 * Only displayed, as selectable text; the ellipses stand for user ids that the reader fills in.
 */
const EXAMPLE = `-- Somebody was shown the new call to action:
insert into experiment_exposures
  (experiment_key, variant, user_id)
values ('home_cta_v2', 'treatment_a', …);

-- They pressed it, which is a conversion:
update experiment_exposures
set has_converted = true
where experiment_key = 'home_cta_v2'
  and user_id = …;`;

export function ExperimentsTab() {
  // The item is undefined until the first answer, so the subtitle is left out and the empty state
  // waits for a list that is really empty. Testing for length 0 exactly keeps "No experiments
  // yet." from flashing up during loading.
  const experiments = useReport([], listExperiments);
  return (
    <Stack grow>
      <SectionHeader
        title="Experiments"
        subtitle={experiments.item ? `${experiments.item.length} experiments tracked` : undefined}
        rightSlot={<HelpButton metricKey="experiments_overview" size={16} />}
      />
      <Page onRefresh={experiments.reload}>
        {experiments.item?.length === 0 && (
          <EmptyState
            kind="neutral"
            title="No experiments yet."
            body="Create one in SQL: INSERT INTO experiments (key, description, status, primary_metric) VALUES (...)."
          />
        )}
        <Loaded of={experiments}>
          {(all) =>
            all.map(({ key, description, status, variants }) => (
              <Card
                key={key}
                padded={false}
                title={key}
                sub={description ?? undefined}
                note={status}
                noteTone={status === 'running' ? 'ok' : 'neutral'}
              >
                <RuledList emptyLabel="No variants defined." rows={variants.map((one) => rowOf(one, variants))} />
              </Card>
            ))
          }
        </Loaded>
        <Card title="How to use in code" sub="The app assigns nobody to a variant and records nothing by itself.">
          <AdminText selectable look="mono">
            {EXAMPLE}
          </AdminText>
        </Card>
      </Page>
    </Stack>
  );
}

/**
 * Needs the whole variant list besides its own variant, because the lift is measured against the
 * control found in that list.
 */
function rowOf(variant: VariantResult, all: VariantResult[]): ListRow {
  // A relative change, not a difference in points: a control at 4 percent and a variant at 5 give
  // (5 - 4) / 4 * 100, so +25. It is null for a control, without a control, and when the control's
  // rate is 0, which would mean dividing by zero.
  const lift = liftOf(variant, all);
  // A null lift leaves the right side empty. Above zero it is green with a plus sign, otherwise it
  // takes the danger colour.
  return {
    title: variant.variant,
    tag: variant.is_control ? '(control)' : null,
    meta: `${variant.exposed} exposed · ${variant.conversions} conv · ${percent(variant.conv_rate_pct)}`,
    right:
      lift === null ? null : (
        <AdminText look="rowTitle" color={lift > 0 ? C.success : C.danger}>
          {lift > 0 && '+'}
          {percent(lift)}
        </AdminText>
      ),
  };
}
