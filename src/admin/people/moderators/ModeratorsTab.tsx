/*
 * Lists moderator applications by city, status and age, and lets an admin accept, queue, reject or
 * revoke from the cards. The filter form feeds useCaseList, which fetches through the callback
 * given to it. Both decide and revoke ask for confirmation first and then send through the run
 * they share, which was set up with the list's reload. One salary field serves the whole list and
 * is read at the moment of accepting. The results are built once and placed above or below the
 * filters, depending on whether a case was sent here.
 */
import { useState } from 'react';
import { Row } from '@/design/basics/Stack';
import { S } from '@/design/theme/admin';
import { adminRevokeModerator } from '@/lib/api/moderation/moderatorTasksApi';
import {
  adminDecideModeratorApplication,
  adminListModeratorApplications,
  type ModeratorApplication,
} from '@/lib/api/verification/moderatorApplications';
import { AdminCityPicker } from '../../kit/AdminCityPicker';
import { AdminText, EmptyLine } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { asNumber, count } from '../../kit/formats';
import { Loaded, LoadMore } from '../../kit/Loaded';
import { useForm } from '../../kit/useForm';
import { countOf } from '../../kit/useQueue';
import { useCaseList, useSentCase } from '../../shell/sentCase';
import { Buttons, Counts } from '../tasks/taskWidgets';
import { useListWrite } from '../tasks/useListWrite';
import { ApplicationCard, nameOf } from './ApplicationCard';

/**
 * The empty value stands for no filter: it is labelled ALL here and turned into null for the
 * request.
 */
const STATUSES = ['PENDING', 'QUEUED', 'ACCEPTED', 'REJECTED', ''].map((value) => ({ value, label: value || 'ALL' }));
/**
 * Statuses still open to a decision. They decide the default order: PENDING lists the oldest
 * first, ACCEPTED the newest.
 */
const WAITING = ['PENDING', 'QUEUED'];
const ORDERS = [
  { value: true, label: 'Newest' },
  { value: false, label: 'Oldest' },
];
const COUNTED = { PENDING: 'Pending', QUEUED: 'Queued', ACCEPTED: 'Accepted', REJECTED: 'Rejected' };

/** Applications to become a moderator. The accepted ones are the roster. */
export function ModeratorsTab() {
  // In order, null means not chosen yet and false means Oldest was chosen. That is why the default
  // is applied with ??, which keeps a false; with || choosing Oldest would be lost for decided
  // applications.
  const { form: filter, field } = useForm({ cityId: '', status: 'PENDING', order: null as boolean | null });
  // Until one is chosen, who waits longest comes first, and what is decided newest first.
  const newestFirst = filter.order ?? !WAITING.includes(filter.status);
  // Kept as text so that a half-typed number can stand in the field. It is checked when Accept is
  // pressed.
  const [salaryText, setSalaryText] = useState('3000');
  // The request gets the worked-out newestFirst, not filter.order, which may still be null.
  // Whatever the list asks for in part is spread last, so it wins over the filter's own keys.
  const list = useCaseList(filter, (part) =>
    adminListModeratorApplications({
      newestFirst,
      cityId: filter.cityId || null,
      status: filter.status || null,
      ...part,
    }),
  );
  const { run, busy } = useListWrite(list.reload);

  // Checks, asks, then sends. An accept with a bad salary ends before the question appears, and a
  // declined question ends before anything is sent.
  async function decide({ id, status }: ModeratorApplication, action: 'ACCEPTED' | 'QUEUED' | 'REJECTED') {
    // Only accepting carries a salary; queueing and rejecting leave it null, which skips the check
    // below. 3000 passes, while 0 and 2500.5 are turned down.
    const salary = action === 'ACCEPTED' ? asNumber(salaryText) : null;
    if (salary !== null && !(Number.isInteger(salary) && salary > 0))
      return tell('Salary required', 'Enter valid monthly salary before accepting.');
    // All three questions are built before the action picks one, so count also runs with a null
    // salary when queueing or rejecting and has to accept it.
    const question = {
      ACCEPTED: { title: 'Accept as Moderator?', message: `Salary: ₹${count(salary)}/mo.` },
      QUEUED: { title: 'Move to Queue?', message: 'Saved for later review.' },
      REJECTED: { title: 'Reject?', message: 'User can re-apply later.', isDestructive: true },
    }[action];
    if (!(await confirm({ ...question, yes: 'Confirm' }))) return;
    await run(async () => {
      // seenStage is the status on the card when the button was pressed, which tells the server
      // what the admin was looking at. The message follows the await, so a failed request does not
      // report Done.
      await adminDecideModeratorApplication({
        applicationId: id,
        action,
        salaryMonthlyRupees: salary,
        seenStage: status,
      });
      tell('Done');
    });
  }

  const sent = useSentCase();

  // Goes by the applicant's user_id, not by the application's id as decide does. The name may be
  // empty, so both messages have a fallback for it.
  async function revoke(application: ModeratorApplication) {
    const name = nameOf(application);
    const message = `Remove moderator status from ${name || 'this user'}?\n\nTheir work count is preserved but they lose all moderator access, salary, and city assignment.`;
    if (!(await confirm({ title: 'Revoke Moderator?', message, yes: 'Revoke', isDestructive: true }))) return;
    await run(async () => {
      await adminRevokeModerator(application.user_id, 'Admin revoked from dashboard');
      tell('Revoked', `${name || 'User'} is no longer a moderator.`);
    });
  }

  // Open applications get the three decisions, accepted ones get Revoke, and rejected ones get no
  // button. The shared busy flag disables these on all cards while one write is running.
  const found = (
    <Loaded of={list} failed="Load failed">
      {(applications) => (
        <>
          <AdminText heading look="cardTitle">{`Results (${countOf(list)})`}</AdminText>
          {applications.length === 0 && <EmptyLine>No applications found</EmptyLine>}
          {applications.map((one) => (
            <ApplicationCard key={one.id} application={one}>
              {(one.status === 'PENDING' || one.status === 'QUEUED') && (
                <Buttons
                  busy={busy}
                  buttons={[
                    { label: 'Accept', kind: 'dark', onPress: () => decide(one, 'ACCEPTED') },
                    { label: 'Queue', onPress: () => decide(one, 'QUEUED') },
                    { label: 'Reject', kind: 'danger', onPress: () => decide(one, 'REJECTED') },
                  ]}
                />
              )}
              {one.status === 'ACCEPTED' && (
                <Button
                  size="md"
                  kind="danger"
                  icon="ban-outline"
                  label="Revoke Moderator"
                  disabled={busy}
                  onPress={() => revoke(one)}
                />
              )}
            </ApplicationCard>
          ))}
          <LoadMore of={list} />
        </>
      )}
    </Loaded>
  );
  // A sent case puts the results first, so that it is in view without scrolling past the filters.
  // In the Sort field, value comes after the spread on purpose: it replaces a null order with the
  // default in force, so the picker shows how the list is really sorted.
  return (
    <>
      {sent && found}
      {list.item && <Counts title="Moderator Applications" of={list} labels={COUNTED} />}
      <Card>
        <AdminCityPicker
          label="City"
          disabled={busy}
          selectedCityId={filter.cityId}
          onPick={(city) => field('cityId').onChange(city?.id ?? '')}
        />
        <FormField kind="pick" label="Status" options={STATUSES} editable={!busy} {...field('status')} />
        <Row align="flex-start" gap={S.md}>
          <FormField kind="pick" label="Sort" options={ORDERS} {...field('order')} value={newestFirst} />
          <FormField
            label="Salary (₹/mo)"
            placeholder="3000"
            keyboardType="numeric"
            editable={!busy}
            value={salaryText}
            onChange={setSalaryText}
            style={{ flex: 1 }}
          />
        </Row>
        <Button
          size="md"
          icon="search"
          label={list.status === 'loading' ? 'Loading…' : 'Search'}
          disabled={busy}
          onPress={list.reload}
        />
      </Card>
      {!sent && found}
    </>
  );
}
