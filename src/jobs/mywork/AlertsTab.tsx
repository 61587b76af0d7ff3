/*
 * Shows the signed-in person's saved job searches as cards, each with a switch for its push
 * notices and a bin that deletes it. `useTabRows` supplies the rows together with a `reload` that
 * reads both this list and the counts on the tabs again. That `reload` is handed down to the
 * cards, so a card never edits its row itself: it sends the change, and the new state arrives with
 * the rows that are read afterwards.
 */
import { Icon } from '@/design/basics/Icon';
import { Row } from '@/design/basics/Stack';
import { Tap } from '@/design/basics/Tap';
import { Text } from '@/design/basics/Text';
import { a11yLabel } from '@/design/language/labels';
import { useLanguage } from '@/design/language/language';
import { ask } from '@/design/overlays/ask';
import { useText } from '@/design/texts/jobs';
import { type JobAlert, v3DeleteSavedSearch, v3MySavedSearches, v3ToggleAlert } from '@/lib/api/jobs/alerts';
import { roleLabel } from '@/lib/jobs/taxonomyLookups';
import { useAction } from '@/lib/loading/useAction';
import { formatAge } from '@/lib/values/ages';
import { useGatedNavigation } from '@/shared/navigation/useGatedNavigation';
import { CardList } from '../kit/CardList';
import { CardFoot } from '../kit/cardParts';
import { C, CardShell, Chip, S, T } from '../kit/jobsKit';
import { type TabProps, useTabRows } from './useTabRows';

export function AlertsTab({ onChanged }: TabProps) {
  const t = useText();
  const { navigate } = useGatedNavigation();
  // The arrow leaves out the `part` that the list passes to its reader, so this request is sent
  // without an offset or a limit.
  const { rows, reload } = useTabRows(() => v3MySavedSearches(), onChanged);
  return (
    <CardList
      rows={rows}
      card={(row) => <AlertCard row={row} reload={reload} />}
      empty={{
        icon: 'notifications-outline',
        title: t('mjx_no_alerts_set'),
        body: t('mjx_save_a_search_and_we'),
        ctaLabel: t('mjx_search_jobs'),
        onCta: () => navigate('Jobs', { mode: 'WORK' }),
      }}
    />
  );
}

function AlertCard({ row, reload }: { row: JobAlert; reload: () => Promise<unknown> }) {
  const t = useText();
  const { lang } = useLanguage();
  // Deleting and switching share this one action, and each passes in its own request. `reload`
  // runs only once that request has succeeded; after a failure the card keeps showing the row as
  // it was last read.
  const change = useAction((send: () => Promise<unknown>) => send().then(reload), {
    title: t('mjx_could_not_do_that'),
  });
  // A missing `notify_push` counts as off, so the first press on the chip then sends true.
  const isOn = Boolean(row.notify_push);

  async function remove() {
    const question = { title: t('mjx_delete_this_alert'), message: t('mjx_you_will_stop_getting_notifications') };
    // Nothing is sent unless the person confirms.
    if (await ask({ ...question, yes: t('mjx_delete'), no: t('mjx_keep'), isDestructive: true }))
      await change.run(() => v3DeleteSavedSearch(row.id));
  }

  return (
    <CardShell accent={C.info}>
      <Row gap={S.sm}>
        <Icon name="notifications" size={16} color={C.info} />
        <Text grow {...T.cardTitle} lines={1}>
          {roleLabel(row.label, lang)}
        </Text>
        <Tap center label={a11yLabel('a11y_delete')} onPress={remove} style={{ margin: -10 }}>
          <Icon name="trash-outline" size={18} color={C.text2} />
        </Tap>
      </Row>
      {row.query_text ? <Text {...T.body} lines={1}>{`“${row.query_text}”`}</Text> : null}
      <CardFoot>
        <Text shrink {...T.meta}>
          {row.last_notified_at
            ? t('mjsx_last_alert_ago', { v: formatAge(row.last_notified_at, lang) })
            : t('mjx_no_alerts_sent_yet')}
        </Text>
        <Chip
          active={isOn}
          icon={isOn ? 'notifications' : 'notifications-off-outline'}
          label={t(isOn ? 'mjx_on' : 'mjx_off')}
          onPress={() => change.run(() => v3ToggleAlert(row.id, !isOn))}
        />
      </CardFoot>
    </CardShell>
  );
}
