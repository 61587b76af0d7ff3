/** A fee as the summaries show it, also while it loads or is unknown. */
export function feeText(status: string, text: string | false): string {
  return status === 'loading' ? '…' : text || '—';
}
