const BATCH = 10;

type Stock = { quantity_total?: number | null; lifetime_stock_added?: number | null; batches_paid?: number | null };
export type StockFee = { fee: number; extraBatches: number; message?: string } & Partial<
  Record<'feePerBatch' | 'delta' | 'oldLifetime' | 'newLifetime' | 'oldBatchesPaid' | 'newBatchesNeeded', number>
>;

/** Stock is paid for in batches of ten over a listing's whole life, so what was sold is not refilled for nothing. */
export function stockFee(stock: Stock, newTotal: number, feePerBatch: number): StockFee {
  const current = stock.quantity_total || 1;
  const delta = Math.max(0, newTotal - current);
  if (delta === 0) return { fee: 0, extraBatches: 0, delta, message: 'No fee (reducing or same stock)' };

  const oldLifetime = stock.lifetime_stock_added || current;
  const newLifetime = oldLifetime + delta;
  const oldBatchesPaid = stock.batches_paid || Math.ceil(oldLifetime / BATCH);
  const newBatchesNeeded = Math.ceil(newLifetime / BATCH);
  const extraBatches = Math.max(0, newBatchesNeeded - oldBatchesPaid);
  const fee = feePerBatch * extraBatches;
  const batches = (count: number) => (count > 1 ? 'batches' : 'batch');
  const message =
    fee > 0
      ? `Adding ${delta} units costs ${fee} NC (${extraBatches} extra ${batches(extraBatches)} × ${feePerBatch} NC)`
      : `No extra fee (still within ${oldBatchesPaid} paid ${batches(oldBatchesPaid)})`;
  return { fee, feePerBatch, extraBatches, delta, oldLifetime, newLifetime, oldBatchesPaid, newBatchesNeeded, message };
}
