/** A procedure that tells by `ok` whether it went through. `More` is what its refusals bring beside their code. */
export type Reply<Done = unknown, More = unknown> =
  ({ ok: true } & Done) | ({ ok: false; error: string } & Partial<More>);
