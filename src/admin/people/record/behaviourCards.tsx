/*
 * Renders the parts of a person's record that concern behaviour and choices: interests, activity,
 * searches, filters, onboarding, consents, notification switches and recent actions. Each
 * component takes the record as its props and maps lists to rows or tags in the order they arrive.
 * There is no state and no fetching here. The two constant lists fix which consents and
 * notification categories are shown, and in what order.
 */
import { C } from '@/design/theme/admin';
import type { AdminUserRecord } from '@/lib/api/admin/personRecord';
import { Card } from '../../kit/Card';
import { BarList } from '../../kit/charts/BarList';
import { Facts } from '../../kit/Facts';
import { Figures } from '../../kit/Figures';
import { asNumber, dateLabel, dotted, safeDateLabel } from '../../kit/formats';
import { MODULE_NAMES } from '../../kit/moduleNames';
import { RuledList } from '../../kit/RuledList';
import { titleCase } from '../personLooks';
import { onOffTag, Tags } from '../Tags';

/**
 * Keys must match those in the record's consents, since they are used for the lookup. A key that
 * is absent from the record shows as "Denied", just as a false one does, and a consent not listed
 * here is not shown.
 */
const CONSENTS = {
  basic_profile: 'Basic profile',
  location: 'Location',
  contact: 'Contact',
  profession_income: 'Profession / income',
  marketing: 'Marketing',
  behavior_analytics: 'Behavior analytics',
  third_party_sharing: '3rd-party sharing',
};

/**
 * The module keys are spread in from MODULE_NAMES, so a module added there gets its own tag here.
 * The length of this list is also the total in the "on" count, so adding a category changes that
 * figure too.
 */
const NOTIFICATIONS = [
  'account_security',
  'system',
  'civic',
  'contest',
  ...Object.keys(MODULE_NAMES),
  'wallet',
  'chat',
  'social',
  'admin_broadcast',
  'marketing',
];

export function Behaviour({
  interests,
  activity_30d,
  recent_searches,
  top_filters,
  onboarding,
  consents,
}: AdminUserRecord) {
  // The consent picks the "No consent" note and the wording for an empty list. It does not filter:
  // activity_30d is passed to the bars either way.
  const isWatched = Boolean(consents.behavior_analytics);
  // A filter with key "sort" and value "new" that was used 3 times gives the parts "sort: new" and
  // "x3"; without a value, the key stands alone. The onboarding subtitle needs last_step, because
  // the date beside it means little without the step it belongs to.
  return (
    <>
      <Card title="Interests">
        <Tags
          emptyLabel="No interests captured yet."
          tags={interests.map((one) => ({
            label: dotted(one.module, one.category, one.subcategory),
            tone: 'identity',
          }))}
        />
      </Card>
      <Card title="Activity (30d)" note={isWatched ? undefined : 'No consent'} noteTone="warn">
        <BarList
          emptyLabel={isWatched ? 'No tracked events yet.' : 'User has not granted behavior_analytics consent.'}
          bars={activity_30d.map((one) => ({
            key: one.module,
            label: titleCase(one.module),
            value: one.count,
            tone: 'identity',
          }))}
        />
      </Card>
      <Card title="Recent searches" padded={false}>
        <RuledList
          emptyLabel="No searches captured."
          rows={recent_searches.map((search) => ({
            icon: 'search',
            title: `"${search.query}" · ${titleCase(search.module)} · ${asNumber(search.results_count)} results`,
            meta: safeDateLabel(search.occurred_at),
          }))}
        />
      </Card>
      <Card title="Most-used filters">
        <Tags
          emptyLabel="No filter usage captured."
          tags={top_filters.map(({ module, filter_key: key, filter_value: value, count: times }) => ({
            label: dotted(titleCase(module), value ? `${key}: ${value}` : key, `x${times}`),
            tone: 'identity',
          }))}
        />
      </Card>
      <Card
        title="Onboarding progress"
        sub={
          onboarding.last_step
            ? `Last: ${titleCase(onboarding.last_step)} · ${safeDateLabel(onboarding.last_at)}`
            : undefined
        }
      >
        <Figures
          figures={[
            { label: 'Views', value: onboarding.views, color: C.info },
            { label: 'Submits', value: onboarding.submits, color: C.success },
            { label: 'Skips', value: onboarding.skips, color: C.warning },
            { label: 'Completes', value: onboarding.completes, color: C.accentText },
          ]}
        />
      </Card>
    </>
  );
}

/**
 * When prefs exist, a category is on only if its value is strictly true, so a missing key counts
 * as off. When prefs are null, the defaults apply instead. The count in the note and the tags both
 * go through isOn, so they can't disagree.
 */
export function Consents({ consents, notif_prefs: prefs }: AdminUserRecord) {
  // Who has never touched a switch gets everything but marketing.
  const isOn = (category: string) => (prefs ? prefs[category] === true : category !== 'marketing');
  return (
    <>
      <Card
        title="DPDP consents"
        sub={
          consents.notice_version ? `Notice ${consents.notice_version} · ${dateLabel(consents.accepted_at)}` : undefined
        }
        padded={false}
      >
        <Facts
          rows={Object.entries(CONSENTS).map(([key, label]) =>
            consents[key] ? [label, 'Granted', 'ok'] : [label, 'Denied'],
          )}
        />
      </Card>
      <Card
        title="Notification opt-ins"
        sub={prefs?.snooze_until ? `Snoozed until ${safeDateLabel(prefs.snooze_until)}` : undefined}
        note={`${NOTIFICATIONS.filter(isOn).length}/${NOTIFICATIONS.length} on`}
      >
        <Tags tags={NOTIFICATIONS.map((category) => onOffTag(titleCase(category), isOn(category)))} />
      </Card>
    </>
  );
}

export const RecentActions = ({ recent_acts }: AdminUserRecord) => (
  <Card title="Recent actions" padded={false}>
    <RuledList
      emptyLabel="No tracked events yet."
      rows={recent_acts.map((act) => ({
        tone: 'neutral',
        title: dotted(act.event_type, act.module),
        meta: safeDateLabel(act.occurred_at),
      }))}
    />
  </Card>
);
