// Credits a purchase from the phone's app store, once the store's own service has confirmed it.
import { bodyOf } from '../_shared/bodyOf.ts';
import { callerOf, rpc } from '../_shared/project.ts';

const { PLAY_BILLING_URL, PLAY_BILLING_KEY } = Deno.env.toObject();
// Both become part of an address.
const PRODUCT = /^\w{1,40}$/;
/**
 * No slash, question mark or percent sign passes, so the token stays one segment of the path. The
 * minimum of ten characters also keeps out `..`, which a URL would resolve away.
 */
const TOKEN = /^[\w.-]{10,500}$/;
const PURCHASED = 0;

const headers = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': 'authorization, x-client-info, apikey, content-type',
};
/**
 * Refusals go out with status 200 unless one is given, so a client has to read `ok` and `error`,
 * not the status.
 */
const refuse = (error: string, status = 200) => Response.json({ ok: false, error }, { status, headers });

Deno.serve(async (request) => {
  if (request.method === 'OPTIONS') return new Response(null, { headers });
  const buyer = await callerOf(request);
  if (!buyer) return refuse('not_authenticated', 401);
  if (!PLAY_BILLING_URL || !PLAY_BILLING_KEY) return refuse('billing_not_configured');
  const { purchaseId, productId, purchaseToken } = await bodyOf(request);
  if (typeof productId !== 'string' || !PRODUCT.test(productId)) return refuse('unknown_pack');
  if (typeof purchaseToken !== 'string' || !TOKEN.test(purchaseToken)) return refuse('invalid_token');

  // A network failure or 15 seconds without an answer becomes null, which ends as
  // `store_unavailable` below.
  const reply = await fetch(
    `${PLAY_BILLING_URL.replace(/\/$/, '')}/purchases/products/${productId}/tokens/${purchaseToken}`,
    { headers: { authorization: `Bearer ${PLAY_BILLING_KEY}` }, signal: AbortSignal.timeout(15_000) },
  ).catch(() => null);
  // These statuses count against the token itself. Any other failure, such as 401 or 500, says
  // nothing about the purchase and must not be reported as a bad token.
  if (reply && [400, 404, 410].includes(reply.status)) return refuse('invalid_token');
  if (!reply?.ok) return refuse('store_unavailable');
  const purchase = await reply.json();
  if (purchase.purchaseState !== PURCHASED) return refuse('not_purchased');

  // The buyer comes from the sign-in, and the store's product id goes before the one in the
  // request. Nothing here remembers tokens: a repeated request calls this again with the same
  // `p_token`.
  const credited = await rpc('credit_store_purchase', {
    p_user_id: buyer,
    p_product_id: purchase.productId ?? productId,
    p_token: purchaseToken,
    p_quantity: purchase.quantity ?? 1,
    p_intent_id: typeof purchaseId === 'string' ? purchaseId : null,
  });
  return Response.json(credited, { headers });
});
