/** A failure that is the answer: `{ ok: false, error: code }` under this status. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    code: string,
  ) {
    super(code);
  }
}
