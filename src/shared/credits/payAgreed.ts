import { ask } from '@/design/overlays/ask';
import { tl } from '@/design/texts/common';
import { changedPrice } from './changedPrice';

type Send<Reply> = (maxFeeNc: number) => Promise<Reply>;

export const newPriceQuestion = (cost: number, before: number) => ({
  title: tl('upx_new_price_title'),
  message: tl('upx_new_price_body', { cost, before }),
  yes: tl('upx_pay', { cost }),
});

/**
 * Sends what costs credits, at the price that the person has agreed to. If it has risen meanwhile, nothing was taken: they
 * are asked about the new one, and null means that they don't want it. `onChanged` lets the screen show it.
 */
export async function payAgreed<Reply>(
  agreed: number,
  send: Send<Reply>,
  onChanged?: () => unknown,
): Promise<Reply | null> {
  const { reply, cost } = await send(agreed).then(
    (reply) => ({ reply, cost: changedPrice(reply) }),
    (error) => {
      const cost = changedPrice(error);
      if (cost === null) throw error;
      return { reply: null, cost };
    },
  );
  if (cost === null) return reply;
  void onChanged?.();
  return (await ask(newPriceQuestion(cost, agreed))) ? payAgreed(cost, send, onChanged) : null;
}
