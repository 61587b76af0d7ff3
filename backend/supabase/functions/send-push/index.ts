// Sends the pushes that are due and then reads the receipts of earlier ones. The database decides who gets what.
import { rpc } from '../_shared/project.ts';
import { serveJob } from '../_shared/serveJob.ts';
import { fetchReceipts, type Message, sendMessages } from './pushService.ts';

type Push = { id: number; tokens: string[]; title: string; body: string; channel: string; ttl: number; data: object };

/** These make no sound, so they need not wake a sleeping phone. */
const QUIET_CHANNELS = ['silent_v2', 'marketing_v2'];

const messageFor = ({ title, body, channel, ttl, data }: Push, token: string): Message => ({
  to: token,
  title,
  body,
  data,
  channelId: channel,
  ttl,
  priority: QUIET_CHANNELS.includes(channel) ? 'normal' : 'high',
});

async function sendDuePushes(): Promise<number> {
  const { taken, pushes } = await rpc<{ taken: number; pushes: Push[] }>('take_due_pushes');
  if (!pushes.length) return taken;
  const deliveries = pushes.flatMap((push) => push.tokens.map((token) => ({ push, token })));
  const outcomes = await sendMessages(deliveries.map(({ push, token }) => messageFor(push, token)));
  const answers = deliveries.map(({ push, token }, at) => ({ push_id: push.id, token, ...outcomes[at] }));
  await rpc('record_push_outcomes', { p_outcomes: answers.filter((_, at) => outcomes[at]?.outcome !== 'barred') });
  // Whatever has no outcome is due again in five minutes, for as long as it takes an operator to mend the access.
  const barred = outcomes.find(({ outcome }) => outcome === 'barred');
  if (barred) throw new Error(`The push service refuses this project: ${'error' in barred && barred.error}`);
  return taken;
}

/** These concern one phone. All others, such as a wrong key, mean that pushes don't arrive, though all were accepted. */
const ONE_PHONES = ['DeviceNotRegistered', 'MessageRateExceeded'];

async function readDueReceipts(): Promise<number> {
  const tickets = await rpc<string[]>('take_due_push_tickets');
  if (!tickets.length) return 0;
  const receipts = await fetchReceipts(tickets);
  await rpc('record_push_receipts', {
    p_answered: Object.keys(receipts),
    p_unregistered: tickets.filter((id) => receipts[id]?.details?.error === 'DeviceNotRegistered'),
  });
  const failed = Object.values(receipts).find(
    (receipt) => receipt?.status === 'error' && !ONE_PHONES.includes(receipt.details?.error ?? ''),
  );
  if (failed) throw new Error(`A push was accepted, but not delivered: ${failed.details?.error}: ${failed.message}`);
  return tickets.length;
}

serveJob('send-push', async () => (await sendDuePushes()) || readDueReceipts());
