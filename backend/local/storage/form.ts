import { refuse } from './refuse';

/** One part of a form: a field, or a file if it has a `type`. Its content must be read before the next part comes. */
export type Part = { name: string; type?: string; content: AsyncIterable<Buffer> };

const LONGEST_HEAD = 16 * 1024;

/** Takes a multipart form apart while it arrives, so that a file never lies in memory as a whole. */
export async function* formParts(body: AsyncIterable<Buffer>, boundary: string): AsyncGenerator<Part> {
  const arriving = body[Symbol.asyncIterator]();
  const border = Buffer.from(`\r\n--${boundary}`);
  let rest = Buffer.from('\r\n'); // the first border has no line before it

  async function more() {
    const { value, done } = await arriving.next();
    if (done) refuse(400, 'InvalidRequest', 'The form ends in the middle.');
    rest = Buffer.concat([rest, value]);
  }

  async function* upTo(mark: Buffer): AsyncGenerator<Buffer> {
    for (;;) {
      const at = rest.indexOf(mark);
      // Without the mark in sight, all but the bytes that could be its beginning are known to lie before it.
      const before = at >= 0 ? at : Math.max(0, rest.length - mark.length + 1);
      const found = rest.subarray(0, before);
      rest = rest.subarray(at >= 0 ? at + mark.length : before);
      if (found.length) yield found;
      if (at >= 0) return;
      await more();
    }
  }

  try {
    await collect(upTo(border), LONGEST_HEAD);
    for (;;) {
      while (rest.length < 2) await more();
      if (rest.subarray(0, 2).toString() === '--') return;
      const head = (await collect(upTo(Buffer.from('\r\n\r\n')), LONGEST_HEAD)).toString();
      const content = upTo(border);
      const isFile = /;\s*filename\*?=/i.test(head);
      yield {
        name: /;\s*name="([^"]*)"/i.exec(head)?.[1] ?? '',
        type: isFile ? (/^content-type:\s*(\S[^\r\n]*)/im.exec(head)?.[1] ?? 'application/octet-stream') : undefined,
        content,
      };
      for await (const _ of content); // what nobody has read
    }
  } finally {
    await arriving.return?.();
  }
}

export async function collect(content: AsyncIterable<Buffer>, limit: number): Promise<Buffer> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of content) {
    size += chunk.length;
    if (size > limit) refuse(400, 'InvalidRequest', 'A field of the form is too long.');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
}
