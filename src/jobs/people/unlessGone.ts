const GONE = /not_found|forbidden|not_yours|card_unavailable|no_worker_card/;

/** For `useItem`: a card that is gone, or not the reader's to see, is missing. Trying again would not help. */
export async function unlessGone<Reply extends { ok?: boolean }>(read: Promise<Reply | null | undefined>) {
  try {
    const reply = await read;
    return reply?.ok ? (reply as Exclude<Reply, { ok: false }>) : null;
  } catch (error) {
    const { code, message } = error as { code?: string; message?: string };
    if (GONE.test(`${code} ${message}`)) return null;
    throw error;
  }
}
