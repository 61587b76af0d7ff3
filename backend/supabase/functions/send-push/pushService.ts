// Expo's push service, whose tokens the app registers.
const { PUSH_URL = 'https://exp.host/--/api/v2/push', PUSH_ACCESS_TOKEN } = Deno.env.toObject();

const MOST_A_REQUEST = 100;
const PATIENCE_MS = 20_000;

export type Message = {
  to: string;
  title: string;
  body: string;
  data: object;
  channelId: string;
  /** For how many seconds it may still reach a phone that is off now. */
  ttl: number;
  priority: 'normal' | 'high';
};
/** `barred`: the service refuses us, such as for a wrong access token, and no message is at fault. */
type Outcome = { outcome: 'accepted'; ticket?: string } | { outcome: 'refused' | 'later' | 'barred'; error: string };
/** A ticket, or the receipt that follows it. */
type Report = { status: 'ok' | 'error'; id?: string; message?: string; details?: { error?: string } };

const post = (path: string, body: object) =>
  fetch(`${PUSH_URL.replace(/\/$/, '')}/${path}`, {
    method: 'POST',
    headers: {
      accept: 'application/json',
      'content-type': 'application/json',
      ...(PUSH_ACCESS_TOKEN ? { authorization: `Bearer ${PUSH_ACCESS_TOKEN}` } : {}),
    },
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(PATIENCE_MS),
  });

/** Answers an outcome for each message, in their order. Never throws. */
export async function sendMessages(messages: Message[], aRequest = MOST_A_REQUEST): Promise<Outcome[]> {
  const requests = [];
  for (let at = 0; at < messages.length; at += aRequest) requests.push(sendRequest(messages.slice(at, at + aRequest)));
  return (await Promise.all(requests)).flat();
}

async function sendRequest(messages: Message[]): Promise<Outcome[]> {
  try {
    const reply = await post('send', messages);
    const text = await reply.text();
    if (reply.ok) {
      const tickets: Report[] = JSON.parse(text).data;
      return messages.map((_, at) => outcomeOf(tickets[at]));
    }
    // One bad message, such as one to another app's token, has the whole request refused. Halving finds it.
    if (reply.status === 400 && messages.length > 1) return sendMessages(messages, Math.ceil(messages.length / 2));
    const isBarred = reply.status === 401 || reply.status === 403;
    const outcome = isBarred ? 'barred' : reply.status === 429 || reply.status >= 500 ? 'later' : 'refused';
    return messages.map(() => ({ outcome, error: `${reply.status}: ${text.slice(0, 300)}` }));
  } catch (error) {
    return messages.map(() => ({ outcome: 'later', error: String(error) }));
  }
}

function outcomeOf(ticket: Report | undefined): Outcome {
  if (!ticket) return { outcome: 'later', error: 'The reply has no ticket for this message.' };
  if (ticket.status === 'ok') return { outcome: 'accepted', ticket: ticket.id };
  const error = ticket.details?.error ?? ticket.message ?? 'Refused without a reason.';
  return { outcome: error === 'MessageRateExceeded' ? 'later' : 'refused', error };
}

/** By ticket; a receipt that is not ready yet is missing. */
export async function fetchReceipts(ids: string[]): Promise<Record<string, Report | undefined>> {
  const reply = await post('getReceipts', { ids });
  const text = await reply.text();
  if (!reply.ok) throw new Error(`Asking for receipts answered ${reply.status}: ${text}`);
  return JSON.parse(text).data ?? {};
}
