import { namedSum } from './namedSum.ts';

type Order = { said: string; module: string; lang: string; categories: string[] };
type DraftSettings = { DRAFT_URL?: string; DRAFT_KEY?: string; DRAFT_MODEL?: string };

const TIMEOUT_MS = 20_000;
const TITLE_WORDS = 6;
const LONGEST_TITLE = 80;
/** Below 0.5 the app asks the seller to check the draft. */
const UNSURE = 0.3;

/** The draft that needs no service: the first words, the whole text, and a sum if one is named. */
export function plainDraft(said: string) {
  const [firstSentence = ''] = said.split(/[.।!?](?:\s|$)/);
  const title = (firstSentence || said).split(/\s+/, TITLE_WORDS).join(' ').replace(/,$/, '');
  return {
    title: title.slice(0, LONGEST_TITLE),
    description: said,
    price_inr: namedSum(said),
    category: null,
    fields: {},
    confidence: UNSURE,
  };
}

const instructions = ({ module, lang, categories }: Order) =>
  `A person in India describes a thing that they want to ${module === 'rentals' ? 'rent out' : 'sell'}. ` +
  `Write its listing in ${lang === 'hi' ? 'Hindi' : 'English'}, from what they said alone. Answer one JSON object: ` +
  `"title" (at most ${LONGEST_TITLE} characters), "description", "price_inr" (whole rupees, null if none is named), ` +
  `"category" (one of ${JSON.stringify(categories)}, or null), "fields" (an object with "brand" and "model", ` +
  'each only if named) and "confidence" (0 to 1: how sure you are to have understood them).';

/** Asks the operator's language model. The seller's words can steer it, so every member of its answer is checked. */
export async function draftByService(order: Order, { DRAFT_URL = '', DRAFT_KEY, DRAFT_MODEL }: DraftSettings) {
  const reply = await fetch(DRAFT_URL, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...(DRAFT_KEY && { authorization: `Bearer ${DRAFT_KEY}` }) },
    body: JSON.stringify({
      model: DRAFT_MODEL,
      response_format: { type: 'json_object' },
      messages: [
        { role: 'system', content: instructions(order) },
        { role: 'user', content: order.said },
      ],
    }),
    signal: AbortSignal.timeout(TIMEOUT_MS),
  });
  // The parser's own error would put the seller's words into the log.
  const draft = await reply
    .json()
    .then((answer) => JSON.parse(answer.choices[0].message.content))
    .catch(() => null);
  const title = textOf(draft?.title);
  if (!reply.ok || !title) throw new Error(`The drafting service gave no draft (${reply.status}).`);

  const { description, price_inr, category, fields, confidence } = draft;
  const isFact = ([, value]: [string, unknown]) => ['string', 'number', 'boolean'].includes(typeof value);
  return {
    title: title.slice(0, LONGEST_TITLE),
    description: textOf(description) || order.said,
    price_inr: typeof price_inr === 'number' && price_inr >= 0 ? Math.round(price_inr) : null,
    category: order.categories.includes(category) ? category : null,
    fields: fields?.constructor === Object ? Object.fromEntries(Object.entries(fields).filter(isFact)) : {},
    confidence: typeof confidence === 'number' ? Math.min(Math.max(confidence, 0), 1) : UNSURE,
  };
}

const textOf = (value: unknown) => (typeof value === 'string' ? value.trim() : '');
