import { tl } from '@/design/texts/common';
import { useItem } from '@/lib/loading/useItem';
import { payAgreed } from './payAgreed';

type Options = {
  /** For what is sold by the month or in lots. */
  count?: number;
  /** Shown until the price is read, and asked where it can't be. */
  usual?: number | null;
};
export type Price = ReturnType<typeof usePrice>;

/** What something costs in credits, as a screen shows it and takes it. Without `read` there is nothing to price yet. */
export function usePrice(
  key: unknown,
  read: (() => Promise<number | null>) | null,
  { count = 1, usual = null }: Options = {},
) {
  const { item, status, reload } = useItem(key, read);
  const each = item ?? usual;
  const fee = each === null ? null : each * count;
  return {
    each,
    fee,
    status,
    reload,
    /** Until then nobody can agree to it, so "Pay" waits. */
    isKnown: fee !== null && status !== 'loading',
    /** Sends with the shown price. Null if it has risen, and the person doesn't want to pay the new one. */
    async pay<Reply>(send: (maxFeeNc: number) => Promise<Reply>): Promise<Reply | null> {
      if (fee === null) throw new Error(tl('upx_price_unavailable'));
      return payAgreed(fee, send, reload);
    },
  };
}
