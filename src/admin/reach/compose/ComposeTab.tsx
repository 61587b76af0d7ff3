/*
 * Composes a push broadcast, shows roughly how many people it would reach, and sends it after a
 * confirmation. The form's state lives here, and the functions of `broadcastForm` turn the aim
 * into a problem, a target to count or a target to send. Sending runs in a fixed order: check,
 * ask, send, tell, clear, reload. The report of recent broadcasts is also held here, so that
 * sending, refreshing the page and the list's own button reload the same one.
 */
import { useState } from 'react';
import { C } from '@/design/theme/admin';
import {
  type BroadcastCategory,
  type BroadcastPriority,
  estimateBroadcast,
  listBroadcasts,
  sendBroadcast,
} from '@/lib/api/admin/broadcasts';
import { plural } from '@/lib/values/numbers';
import { AdminText } from '../../kit/AdminText';
import { Button } from '../../kit/Button';
import { Card } from '../../kit/Card';
import { confirm, tell } from '../../kit/dialogs';
import { FormField } from '../../kit/FormField';
import { Page } from '../../kit/Page';
import { useReport } from '../../kit/useReport';
import { useWrite } from '../../kit/useWrite';
import { AudienceFields } from './AudienceFields';
import { confirmationOf, EVERYBODY, problemOf, targetOf, targetToEstimate } from './broadcastForm';
import { RecentBroadcasts } from './RecentBroadcasts';

/**
 * The chosen entry's `help` is looked up and shown under the picker.
 */
const CATEGORIES = [
  { value: 'admin_broadcast', label: 'Announcement', help: 'General admin broadcast (default).' },
  { value: 'system', label: 'System', help: 'T&C / outage / mandatory. Reaches everyone.' },
  { value: 'marketing', label: 'Marketing', help: 'Promotions/offers. Only reaches users who opted in.' },
] as const;
const PRIORITIES = [
  { value: 'normal', label: 'Normal' },
  { value: 'high', label: 'High' },
  { value: 'urgent', label: 'Urgent' },
] as const;
/**
 * Both the first state and what the form returns to after a send. Its keys are also the names that
 * `field` accepts.
 */
const NO_WORDS = { title: '', body: '', deepLink: '' };

/** One push to everybody, a place or a segment, and the results of the last ones. */
export function ComposeTab() {
  const [aim, setAim] = useState(EVERYBODY);
  const [category, setCategory] = useState<BroadcastCategory>('admin_broadcast');
  const [priority, setPriority] = useState<BroadcastPriority>('normal');
  const [words, setWords] = useState(NO_WORDS);
  // Gives a text field its value and handler. The update starts from the latest words, so changes
  // to two fields in a row don't overwrite each other.
  const field = (name: keyof typeof words) => ({
    value: words[name],
    onChange: (text: string) => setWords((typed) => ({ ...typed, [name]: text })),
  });
  // City mode without a city is counted as everybody. A segment with the age '3o' gives null; then
  // the report gets neither a key nor a reader, and no estimate is shown.
  const counted = targetToEstimate(aim);
  const reach = useReport(counted, counted && (async () => ({ people: await estimateBroadcast(counted) })));
  // `??` keeps a count of 0, which is an answer, apart from null, which means not known.
  const estimate = reach.item?.people ?? null;
  const recent = useReport('recent', listBroadcasts);

  const send = useWrite(
    async () => {
      // The button checks only that there is a title and a message, so a missing place or a bad
      // age is caught here, before the question.
      const problem = problemOf(aim);
      if (problem) return tell(...problem);
      const broadcast = { ...words, category, priority };
      // Takes the estimate as it stands now. If it is still null, the question leaves the number
      // out.
      const message = confirmationOf(aim, broadcast, estimate);
      if (!(await confirm({ title: 'Send Broadcast?', message, yes: 'Send Now', isDestructive: true }))) return;
      const { recipients } = await sendBroadcast(targetOf(aim), broadcast).catch((error) => {
        // Where only the answer was lost, the list shows that it went out.
        void recent.reload();
        // Passed on so that the failure is reported and the lines below don't run, which leaves
        // the words in the form for another try. The reload isn't awaited and doesn't hold this
        // up.
        throw error;
      });
      // `recipients` comes from the answer to the send, not from the estimate. The message isn't
      // awaited, so the form is cleared behind it.
      tell(
        'Sent!',
        `Broadcast queued for ${plural(recipients, 'user')}.\nUsers who opted out of "${category}" were skipped.`,
      );
      // Reached only after a successful send. Empty words disable the button, so a second press
      // can't repeat the broadcast. Aim, category and priority stay for the next one.
      setWords(NO_WORDS);
      await recent.reload();
    },
    { title: 'Send failed', failed: 'Could not send broadcast.' },
  );

  // A title or message of spaces counts as empty for the button, though the counters include
  // spaces. `send.run` is wrapped so that the press event isn't passed to it.
  return (
    <Page onRefresh={recent.reload}>
      <Card title="Broadcast Notifications" sub="Send push to all, by city, neighborhood, or a segment">
        <AudienceFields aim={aim} onChange={setAim} />
        {estimate !== null && (
          <AdminText weight={600} color={C.accentText} accessibilityLiveRegion="polite">
            {`~${plural(estimate, 'eligible profile')} (filters by category opt-in are applied at send time)`}
          </AdminText>
        )}
        <FormField
          kind="pick"
          label="Category"
          options={CATEGORIES}
          value={category}
          onChange={setCategory}
          help={CATEGORIES.find(({ value }) => value === category)?.help}
        />
        <FormField
          kind="pick"
          label="Priority"
          options={PRIORITIES}
          value={priority}
          onChange={setPriority}
          help="Urgent overrides quiet hours and snooze."
        />
        <FormField
          label="Title *"
          placeholder="e.g. Polls now open in your area"
          maxLength={100}
          help={`${words.title.length}/100`}
          {...field('title')}
        />
        <FormField
          kind="area"
          label="Message *"
          placeholder="Write the message users will see..."
          maxLength={500}
          help={`${words.body.length}/500`}
          {...field('body')}
        />
        <FormField
          label="Deep link (optional)"
          placeholder="/events/<uuid> or /contest/civic/<uuid>"
          autoCapitalize="none"
          help="Tap on the push goes straight to this screen. Format: /module/<id>."
          {...field('deepLink')}
        />
        <Button
          kind="primary"
          label="Send Broadcast"
          icon="send"
          disabled={!words.title.trim() || !words.body.trim()}
          busy={send.busy}
          onPress={() => send.run()}
        />
      </Card>
      <RecentBroadcasts recent={recent} />
    </Page>
  );
}
