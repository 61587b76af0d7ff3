/*
 * Shows reported posts by status and city and lets an admin settle the open ones. The filter
 * drives the list, and a verdict goes from a button through a confirmation to the shared write,
 * which is built on the list's reload. While that write is busy, the buttons of the open reports
 * are told so.
 */
import { adminListPostReports, adminResolveReport } from '@/lib/api/admin/taskCampaigns';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText } from '../../kit/AdminText';
import { Card } from '../../kit/Card';
import { confirm } from '../../kit/dialogs';
import { dotted } from '../../kit/formats';
import { LoadedList } from '../../kit/Loaded';
import { useForm } from '../../kit/useForm';
import { useCaseList } from '../../shell/sentCase';
import { fmtDate } from './taskFormats';
import { Buttons, Heading, Pill, Seg } from './taskWidgets';
import { useListWrite } from './useListWrite';

/**
 * Here the unfiltered choice is the word 'ALL', not an empty value as in the campaign and verify
 * lists.
 */
const STATUSES = [
  { value: 'OPEN', label: 'Open' },
  { value: 'UPHELD', label: 'Upheld' },
  { value: 'DISMISSED', label: 'Dismissed' },
  { value: 'ALL', label: 'All' },
];
/**
 * The keys double as the verdicts sent to the server, and decide takes its verdict type from them.
 * Adding a verdict thus means adding its question here as well.
 */
const QUESTIONS = {
  UPHELD: {
    title: 'Uphold report?',
    message:
      'Reporter gets +10 contribution (and task credit if linked). Remember to also remove the bad post from its module tab.',
  },
  DISMISSED: { title: 'Dismiss report?', message: 'No contribution awarded.' },
};

/** The bad posts that participants have reported. */
export function ReportsView() {
  const { form: filter, field } = useForm({ status: 'OPEN', cityId: '' });
  // `part` is supplied by useCaseList and spread after the filter, so its keys take precedence.
  const list = useCaseList(filter, (part) => adminListPostReports({ ...filter, ...part }));
  const { run, busy } = useListWrite(list.reload);
  // The question is asked before run is entered, so the busy state does not cover the time spent
  // deciding. Choosing Back ends the function with nothing sent.
  async function decide(id: string, verdict: keyof typeof QUESTIONS) {
    if (await confirm({ ...QUESTIONS[verdict], yes: 'Confirm', no: 'Back' }))
      await run(() => adminResolveReport(id, verdict, 'Admin decision'));
  }
  // The verdict buttons depend on the report's own status, not on the filter: under "All", an open
  // report has them and an upheld one does not. Missing titles, handles and cities get a
  // placeholder, and empty details leave no line behind.
  return (
    <>
      <Seg options={STATUSES} {...field('status')} />
      <AdminCityPicker selectedCityId={filter.cityId} onPick={(city) => field('cityId').onChange(city?.id ?? '')} />
      <LoadedList of={list} empty="No reports here.">
        {(report) => (
          <Card key={report.id}>
            <Heading
              title={`${report.entry_title || '(entry)'} [${report.module_key}]`}
              meta={dotted(`by @${report.reporter_handle || '?'}`, report.city_id || '?', fmtDate(report.created_at))}
            >
              <Pill status={report.status} />
            </Heading>
            <AdminText look="bodyStrong">{report.reason}</AdminText>
            {report.details ? <AdminText>{report.details}</AdminText> : null}
            <AdminText look="meta">{`mod votes: ${report.uphold_votes} uphold / ${report.dismiss_votes} dismiss`}</AdminText>
            {report.status === 'OPEN' && (
              <Buttons
                busy={busy}
                buttons={[
                  { label: 'Uphold', kind: 'dark', onPress: () => decide(report.id, 'UPHELD') },
                  { label: 'Dismiss', onPress: () => decide(report.id, 'DISMISSED') },
                ]}
              />
            )}
          </Card>
        )}
      </LoadedList>
    </>
  );
}
