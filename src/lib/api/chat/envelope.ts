import '@/design/texts/chat/refusals';

export type Envelope = { ok?: boolean; error?: string };
export type Reply = { data: unknown; error: { message: string } | null };

/** The record that a procedure answers, by itself or as a list of one. An error of the backend is thrown. */
export async function answerOf<Answer = Envelope>(call: PromiseLike<Reply>): Promise<Answer> {
  const { data, error } = await call;
  if (error) throw new Error(error.message);
  return ((Array.isArray(data) ? data[0] : data) ?? {}) as Answer;
}

/** The same, and a refusal is thrown too, as its code. */
export async function accepted<More = unknown>(call: PromiseLike<Reply>, fallbackCode: string) {
  const answer = await answerOf<Envelope & More>(call);
  if (!answer.ok) throw new Error(answer.error || fallbackCode);
  return answer;
}
